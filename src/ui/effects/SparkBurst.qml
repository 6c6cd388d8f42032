import QtQuick
import Zyk.Platform
import Zyk.Ui

ParticleSystemScript {
    Repeater {
        model: 10

        Picture { width: 44; height: 44; sprite: "effects/spark" }
    }
}
