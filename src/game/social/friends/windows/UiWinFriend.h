// The lobby's window: the player's friends, the search for more, and the requests of others.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class LayerTabController;
class UIFriendList;
class UIFriendPrepareAccept;
class UIFriendRequest;

class UiWinFriend : public UiWindow {
public:
    enum class TabList { FriendList, FindFriend, PrepareAccept };

    static void Create(); // it opens once the friends are fetched

    Ref<Label> MainTitleLabel;
    Ref<LayerTabController> TabController;
    Ref<UIFriendList> FriendListTabController;
    Ref<UIFriendRequest> FriendRequestTabController;
    Ref<UIFriendPrepareAccept> FriendPrepareAcceptTabController;

    void OnTabSelected(TabList tab);
    void OnMoreInfoButtonClicked();

private:
    void Init();

    TabBadges badges;
};

} // namespace inn
