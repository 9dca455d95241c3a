// Who works on a floor, as a grid of faces or as a list, and the heroes of one of them.
//
// All of these take the detailed record. One that was made from a short record lacks its heroes, which are
// asked for when its face is tapped.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"
#include "wire/Guild.h"

#include <vector>

namespace inn {

class AdvenceListContent;
class StandardIconDefaultHolders;

using GuildVolunteer = GuildReinforceDetailUserInfo;

// UI2/GuildReinforceIcon
class GuildReinforceIconHandler : public Component {
public:
    static GuildReinforceIconHandler& CreateIconObjectUnder(Object& parent);

    Ref<Object> Contents;
    Ref<PictureWidget> MascotTexture;
    Ref<Label> ProductionPowerLabel;

    void UpdateFrom(const GuildVolunteer& shown);
    void ShowAll() { Contents->SetActive(true); }
    void HideAll() { Contents->SetActive(false); }
    void OnClicked_Icon();

private:
    GuildVolunteer volunteer;
};

class InventoryRowGuildReinforce : public BaseListItem {
public:
    static constexpr int IconCountInRow = 5;

    std::vector<Ref<GuildReinforceIconHandler>> Icons;

    void OnSetItemData(int, ListEntry entry) override;
};

class UiGuildReinforceUserListItem : public BaseListItem {
public:
    Ref<PictureWidget> MascotTexture;
    Ref<Label> UserNameLabel, CollectedPowerLabel, CurrentPowerLabel;

    void OnSetItemData(int, ListEntry entry) override;
};

// Both views below their button: UI2/Window/Guild/Volunteers. The one that is chosen outlasts new contents.
class InventoryControllerGuildReinforceInfo : public Component {
public:
    Ref<Label> DivideBarLabel, DetailButtonLabel;
    Ref<Object> SimpleArea, DetailArea;
    Ref<AdvenceListContent> SimpleListContents, DetailList;

    void CreateListContents(const List<GuildVolunteer>& volunteers);
    void CreateListContents(const List<GuildReinforceUserInfo>& volunteers);
    void OnClicked_DetailButton();

private:
    void ShowArea();

    List<GuildVolunteer> shown;
    bool detailAreaActivated = false;
};

class UiWinPopUpGuildReinforceUserInfo : public UiWindow {
public:
    static void Create(const GuildVolunteer& volunteer);

    Ref<PictureWidget> MascotIcon;
    Ref<Label> UserNameLabel, PowerLabel;
    Ref<StandardIconDefaultHolders> PartyMemberIcons;

    void OnClicked_AccelerationButton(); // hidden: a floor cannot be hurried
};

} // namespace inn
