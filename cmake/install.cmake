# `cmake --install BUILD --prefix FOLDER` lays out a folder that runs wherever it is copied to.
install(TARGETS tarnwick engine RUNTIME_DEPENDENCY_SET libraries
    RUNTIME DESTINATION . LIBRARY DESTINATION .)
install(TARGETS app sheets sound RUNTIME_DEPENDENCY_SET libraries LIBRARY DESTINATION data)

# The font of all texts. Where it is installed, as on Debian, nothing else needs these files.
set(roboto Roboto-Regular.ttf Roboto-Medium.ttf Roboto-Bold.ttf)
find_path(ROBOTO_DIR Roboto-Regular.ttf NO_DEFAULT_PATH
    PATHS ${PROJECT_SOURCE_DIR}/assets/fonts /usr/share/fonts/truetype/roboto/unhinted/RobotoTTF)
if(NOT ROBOTO_DIR)
    list(JOIN roboto ", " roboto)
    message(FATAL_ERROR "Missing: ${roboto}. They belong into assets/fonts.")
endif()
list(TRANSFORM roboto PREPEND ${ROBOTO_DIR}/)
install(FILES ${roboto} DESTINATION data/fonts)

# What the score caller says.
set(clips ${PROJECT_SOURCE_DIR}/assets/audio)
install(DIRECTORY ${clips} DESTINATION data/assets MESSAGE_NEVER)

# A program that isn't installed finds the same beside it.
if(NOT WIN32)
    file(MAKE_DIRECTORY ${PROJECT_BINARY_DIR}/data/assets)
    file(CREATE_LINK ${clips} ${PROJECT_BINARY_DIR}/data/assets/audio SYMBOLIC)
else()
    file(COPY ${roboto} DESTINATION ${PROJECT_BINARY_DIR}/data/fonts)
    file(COPY ${clips} DESTINATION ${PROJECT_BINARY_DIR}/data/assets)

    list(TRANSFORM CMAKE_PREFIX_PATH APPEND /bin OUTPUT_VARIABLE folders)
    install(RUNTIME_DEPENDENCY_SET libraries
        DIRECTORIES $<TARGET_FILE_DIR:Qt6::Core> ${folders}
        PRE_EXCLUDE_REGEXES api-ms- ext-ms- POST_EXCLUDE_REGEXES ".*system32/.*\\.dll"
        RUNTIME DESTINATION .)

    # Qt's plug-ins and QML modules: those that the pages import, and the one in Imports.qml.
    find_program(WINDEPLOYQT_EXECUTABLE windeployqt REQUIRED
        HINTS ${QT6_INSTALL_PREFIX}/${QT6_INSTALL_BINS})
    install(CODE "execute_process(COMMAND_ERROR_IS_FATAL ANY
        COMMAND \"${WINDEPLOYQT_EXECUTABLE}\" $<TARGET_FILE_NAME:engine> data/app.so data/sound.so
                --qmldir \"${PROJECT_SOURCE_DIR}/app\"
                --qmldir \"${PROJECT_SOURCE_DIR}/runner/windows\"
        WORKING_DIRECTORY \"\${CMAKE_INSTALL_PREFIX}\")")
endif()
