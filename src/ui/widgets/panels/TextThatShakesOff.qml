import Zyk.Platform

Label {
    font: Look.heading
    color: Look.danger
}
