import Zyk.Ui

AlertBadgeBehaviour {
    width: 32
    height: 32

    NotificationPulseScript { width: 32; height: 32; Badge {} }
}
