# tarnwick_test(NAME SOURCES... LIBRARIES...): one Qt Test program, run by ctest without a display.
function(tarnwick_test name)
    cmake_parse_arguments(ARG "" "" "SOURCES;LIBRARIES" ${ARGN})
    add_executable(test_${name} ${ARG_SOURCES})
    target_link_libraries(test_${name} PRIVATE Qt6::Test ${ARG_LIBRARIES})
    target_compile_definitions(test_${name} PRIVATE TEST_DATA="${CMAKE_CURRENT_SOURCE_DIR}")
    add_test(NAME ${name} COMMAND test_${name})
    # The limit is for what hangs. On a busy machine everything takes many times as long.
    set_tests_properties(${name} PROPERTIES TIMEOUT 600 ENVIRONMENT
        "QT_QPA_PLATFORM=offscreen;QT_QUICK_BACKEND=software;LC_ALL=C.UTF-8;TZ=UTC;QTEST_DISABLE_STACK_DUMP=1;ASAN_OPTIONS=detect_leaks=0")
endfunction()
