/*
 * Declares a scene item that binds a mixed set of widgets by name and feeds them sample data.
 * onStart is the way in: it sets up widgets itself and calls two of the private helpers for the
 * ladder and the cards. The third, explode(), is called back later by a repeating tween.
 */
#pragma once

#include "app/LoginTweenSystem.h"
#include "club/achievements/AchievementTile.h"
#include "club/countries/ClubCountrySelector.h"
#include "club/kit/ColorPickerPanel.h"
#include "competitions/ladder/LadderMatch_ClubLoader.h"
#include "competitions/ladder/LadderMatch_RanksLoader.h"
#include "shop/products/Shop_ModalProduct.h"
#include "training/personal/PlayerPersonalTraining.h"
#include "ui/effects/Motions.h"
#include "ui/effects/ParticleSystem.h"
#include "ui/widgets/Countup.h"
#include "ui/widgets/controls/CountrySelector.h"
#include "ui/widgets/lists/Carousel.h"
#include "ui/widgets/lists/MagicScroll.h"
#include "ui/widgets/lists/SnapScroll.h"

/// All that no screen shows yet, at work.
class Spares : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SparesBehaviour)
  WIDGET(Carousel, dots)
  WIDGET(SnapScroll, sections)
  WIDGET(Countup, clock)
  WIDGET(MainButton, play)
  WIDGET(SwooshPlayButton, swoosh)
  WIDGET(PlayerPersonalTraining, skills)
  WIDGET(ClubCountrySelector, countries)
  WIDGET(ColorPickerPanel, colours)
  WIDGET(QQuickItem, achievements)
  WIDGET(Scroller, cards)
  WIDGET(Shop_ModalProduct, product)
  WIDGET(Shop_ModalProduct, soldOut)
  WIDGET(ScrollView, list)
  WIDGET(SceneItem, celebration)
  WIDGET(ExplosionScript, explosion)
  WIDGET(ParticleSystem, emitter)
  WIDGET(SceneItem, magnet)  // draws its particles near
  WIDGET(CountrySelector, oneCountry)
  WIDGET(SceneItem, rating)
  WIDGET(LoginTweenSystem, logins)
  WIDGET(LadderMatch_ClubLoader, rival)
  WIDGET(LadderMatch_RanksLoader, ranks)

 protected:
  void onStart() override;

 private:
  // May be called again and again; no earlier call has to be undone first.
  void explode();
  // Wraps the kit in a made-up club for rival, and gives ranks three fixed numbers.
  void showLadder(const Zarvo::ClubKit& kit);
  // Builds seven players and hands them over as one list.
  void showCards();
};
