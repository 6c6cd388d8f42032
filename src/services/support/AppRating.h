#pragma once

#include <QtQml/qqmlregistration.h>

#include <functional>

#include "platform/items/Label.h"
#include "ui/widgets/controls/MainButton.h"

namespace OrvaneGames {

/// Asks users who come back day after day to rate the game in the store. A user who has answered is not asked again,
/// unless he wants to be reminded.
class AppRating : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(AppRatingBehaviour)
  WIDGET(MainButton, noBtn)
  WIDGET(MainButton, laterBtn)
  WIDGET(MainButton, rateBtn)
  WIDGET(Label, headerText)
  WIDGET(Label, mainText)
  Q_PROPERTY(int dailyResumesInARow MEMBER dailyResumesInARow)
  Q_PROPERTY(int dailyResumes MEMBER dailyResumes)

 public:
  enum class Response { LATER, YES, NO };

  /// Hidden; it can be postponed, but only refused where its refuse button is shown.
  static AppRating* Create(QQuickItem* container);

  /// Counts the day.
  void Init();
  /// Shows the dialog if it is due, and returns whether it does; the language is a code such as "en-GB".
  bool Run(const QString& appName, const QString& language);
  void ForceRun(const QString& appName, const QString& language);

  /// Told once.
  std::function<void(Response)> OnRespond;

  // Days on which the user came back before he is asked; -1 switches the rule off.
  int dailyResumesInARow = -1;
  int dailyResumes = -1;

 private:
  bool CheckShow() const;
  void Answer(Response response);

  int inARowCount_ = 0;
  int totalCount_ = 0;
};

}  // namespace OrvaneGames
