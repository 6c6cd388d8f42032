import QtQuick

// The ground of every panel: dark, with soft light along its upper edge.
Rectangle {
    id: plate

    radius: 18
    border { color: "#2c6f70"; width: 2 }
    gradient: Gradient {
        GradientStop { position: 0; color: "#f2155254" }
        GradientStop { position: 0.3; color: "#f20d3d41" }
        GradientStop { position: 1; color: "#f2072a2f" }
    }

    Rectangle {
        anchors { top: parent.top; topMargin: 2; horizontalCenter: parent.horizontalCenter }
        width: parent.width - 3 * plate.radius
        height: 2
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: "#00c9fff0" }
            GradientStop { position: 0.5; color: "#c0c9fff0" }
            GradientStop { position: 1; color: "#00c9fff0" }
        }
    }
}
