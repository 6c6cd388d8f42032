import Zyk.Platform

Label {
    font: Look.heading
    color: Look.go
    isOutlined: true
}
