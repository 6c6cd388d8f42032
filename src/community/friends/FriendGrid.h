#pragma once

#include "platform/items/Label.h"
#include "services/accounts/FacebookPicture.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"
#include "ui/widgets/lists/Scroller.h"

/// Somebody from the social network.
struct GridFriend {
  QString id;  // there
  QString name;
  QString picture = {};  // its address, where there is one
  qint64 userId = 0;     // here, when he plays
};

class FriendGrid;

/// One of them, as a tile.
class FriendBox : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FriendBoxBehaviour)
  WIDGET(FacebookPicture, picture)
  WIDGET(ProfilePicture, profilePicture)
  WIDGET(Label, name)
  WIDGET(ButtonClickBehaviour, button)
  Q_PROPERTY(bool isChosen MEMBER isChosen_ NOTIFY shown)

 public:
  void SetBox(const GridFriend& one, bool isChosen);

 Q_SIGNALS:
  void shown();

 private:
  bool isChosen_ = false;
};

struct FriendGridRow : ScrollerData {
  std::vector<GridFriend> friends;
  FriendGrid* grid = nullptr;
};

class FriendGridCellView : public CellView, public ScrollerCellView<FriendGridRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(FriendGridCellViewBehaviour)

 public:
  void SetData(const FriendGridRow& row) override;
};

/// Friends to choose from, however many. Only those in sight have a tile.
class FriendGrid : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FriendGridBehaviour)
  WIDGET(Scroller, scroller)
  Q_PROPERTY(double rowHeight MEMBER rowHeight_ NOTIFY shown)
  Q_PROPERTY(bool hasMost READ hasMost NOTIFY chosenChanged)

 public:
  static constexpr std::size_t columns = 6;

  /// There are further ones when there is a way to show them. The choice and the search stay as they are.
  void setFriends(std::vector<GridFriend> friends, std::function<void()> onShowMore = {});
  /// Shows those whose names hold the text. It doesn't change who is chosen.
  void filter(const QString& text);

  void toggle(const QString& id);
  /// Chooses as many of those shown as one may, or nobody when that is done already.
  void toggleMost();
  bool hasMost() const;
  void chooseNobody();

  bool isChosen(const QString& id) const { return std::ranges::count(chosen_, id) > 0; }
  const std::vector<QString>& chosen() const { return chosen_; }
  const std::vector<GridFriend>& friends() const { return friends_; }
  const std::vector<GridFriend>& visible() const { return visible_; }

  std::size_t most = std::numeric_limits<std::size_t>::max();  // that one may choose at once
  std::function<void()> OnChosen;

 Q_SIGNALS:
  void shown();
  void chosenChanged();

 protected:
  void componentComplete() override;

 private:
  std::vector<QString> first() const;
  void choose(std::vector<QString> ids);
  void showRows(bool keepsPosition);

  double rowHeight_ = 205;
  QString filter_;
  std::function<void()> onShowMore_;
  std::vector<GridFriend> friends_, visible_;
  std::vector<QString> chosen_;  // in the order of the choice
};
