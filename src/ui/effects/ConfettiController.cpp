#include "ui/effects/ConfettiController.h"

#include <array>

namespace {

using Colours = std::array<QColor, 3>;  // one for each system

const std::array<Colours, 4>& styles() {
  static const QColor yellow(255, 235, 4);
  static const std::array<Colours, 4> all{Colours{Qt::red, Qt::white, Qt::blue}, Colours{yellow, Qt::blue, yellow},
                                          Colours{Qt::white, Qt::green, Qt::blue}, Colours{Qt::black, yellow, Qt::red}};
  return all;
}

}  // namespace

void ConfettiController::StartEmission() {
  ClearEmission();
  const std::array systems{system1, system2, system3};
  const std::size_t style = std::size_t(styleController) - 1;
  for (std::size_t i = 0; i < systems.size(); ++i) {
    if (style < styles().size()) systems[i]->SetStartColor(styles()[style][i]);
    systems[i]->Play();
  }
}

void ConfettiController::ClearEmission() {
  for (ParticleSystem* system : {system1, system2, system3}) system->StopAndClear();
}
