// The player's mails: rewards on one tab, letters on the other. It fetches them as it opens, and lists them
// anew from Player().MailBox whenever it comes to the top.
#pragma once

#include "ui/controls/LayerTabController.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class UiWinRewardMailTab : public Component {
public:
    Ref<AdvenceListContent> MailListContents;
    Ref<Label> EmptyLabel;
    Ref<Object> UnwrapHint; // while there are parcels that no button collects at once
    Ref<Sprite> ReceiveAll, ReceiveAllFriendship;

    void Initialize();
    // Only money is collected at once.
    void OnClickReceiveAllGiftItemMail();
    void OnClicked_ReceiveAllFriendshipButton();
};

class UiWinTextMailTab : public Component {
public:
    Ref<AdvenceListContent> MailListContents;
    Ref<Label> EmptyLabel;
    Ref<Sprite> DeleteAll;

    void Initialize(); // the newest first
    void OnClickDeleteAllTextMail();
};

class UiWinMailBox : public UiWindow {
public:
    enum class TabList { RewardMail, TextMail };

    static Ref<UiWinMailBox> Create();

    Ref<LayerTabController> TabController;
    Ref<UiWinRewardMailTab> RewardMailTab;
    Ref<UiWinTextMailTab> TextMailTab;

    void OnTabSelected(TabList tab);
    void OnOpenEvent(bool /*isByRefresh*/) override { OnTabSelected(currentTab); }

private:
    TabList currentTab = TabList::RewardMail;
};

} // namespace inn
