// Whether the figures of the match count.
import Tarnwick.Screens

SettingSwitch {
    required property MatchSetup setup

    objectName: "include-in-stats-tile"
    label: Texts.includeInStatistics
    hint: Texts.countTowardAverages
    checked: !setup.settings.is_excluded_from_stats
    onToggled: included => setup.change({ is_excluded_from_stats: !included })
}
