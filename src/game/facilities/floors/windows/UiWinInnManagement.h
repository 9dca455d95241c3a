// The window of the owner's room: who the player is, what the floors do, and the work of raising them.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;
class LayerTabController;

// One of the innkeeper's skills, or with null a place for one that is still to come.
class UserSkillInfoListItem : public BaseListItem {
public:
    Ref<Object> EnabledGroup, DisabledGroup;
    Ref<PictureWidget> SkillIcon;
    Ref<Label> SkillNameLabel, SkillDescLabel;

    void OnSetItemData(int index, ListEntry data) override; // a const SkillSpec*
};

class UiWinInnManagementUserInfoTab : public Component {
public:
    Ref<PictureWidget> Mascot;
    Ref<Label> UserLevel, UserName, Exp;
    Ref<ProgressBar> ExpProgressBar;
    Ref<AdvenceListContent> UserSkillInfoList;

    void Init();
    void Refresh();
    void OnChangeUserNameButtonClicked();
    void OnClickChangeIconButton();
};

class UiWinInnManagement : public UiWindow {
public:
    enum TabList { UserInfo, InnInfo, Reinforce };
    static Ref<UiWinInnManagement> Create();

    Ref<Label> TitleLabel;
    Ref<LayerTabController> TabController;
    Ref<UiWinInnManagementUserInfoTab> UserInfoTab;
    Ref<AdvenceListContent> FloorFunctionContentList, ReinforceContentList;

    void OnMoreInfoButtonClicked();

    void Refresh() override;

private:
    void SetNotiIcon();
    void OnTabSelected(int tab);

    TabBadges badges;
};

} // namespace inn
