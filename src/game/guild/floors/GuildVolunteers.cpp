/*
 * Shows who has sent heroes to a floor, either as rows of icons or as a detailed list, and opens a
 * popup with one volunteer's heroes. Both forms of CreateListContents end in one stored list,
 * which ShowArea lays out for the view that is active. Each icon keeps a copy of its volunteer; a
 * click opens the popup at once if the heroes are known, and otherwise asks the server for them
 * first.
 */
#include "guild/floors/GuildVolunteers.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/formulas/Heroes.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "heroes/HeroDataManager.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "social/ranking/RankDisplay.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(GuildReinforceIconHandler, Component, Contents, MascotTexture, ProductionPowerLabel, OnClicked_Icon);
BINDABLE(InventoryRowGuildReinforce, BaseListItem, Icons);
BINDABLE(UiGuildReinforceUserListItem, BaseListItem, MascotTexture, UserNameLabel, CollectedPowerLabel,
         CurrentPowerLabel);
BINDABLE(InventoryControllerGuildReinforceInfo, Component, DivideBarLabel, DetailButtonLabel, SimpleArea,
         DetailArea, SimpleListContents, DetailList, OnClicked_DetailButton);
BINDABLE(UiWinPopUpGuildReinforceUserInfo, UiWindow, MascotIcon, UserNameLabel, PowerLabel, PartyMemberIcons,
         OnClicked_AccelerationButton);

// --- One volunteer

GuildReinforceIconHandler& GuildReinforceIconHandler::CreateIconObjectUnder(Object& parent) {
    return *Instantiate<GuildReinforceIconHandler>("UI2/GuildReinforceIcon", parent);
}

void GuildReinforceIconHandler::UpdateFrom(const GuildVolunteer& shown) {
    // Kept for the click, which needs the heroes, or else the user id and floor to ask for them.
    volunteer = shown;
    ShowMascot(*MascotTexture, volunteer.Mascot);
    ProductionPowerLabel->Text = Format("{0:n1}", volunteer.CurrentProductionPower);
    // Undoes the HideAll that a row applies to cells without a volunteer, since the same cell can
    // be filled again later.
    ShowAll();
}

void GuildReinforceIconHandler::OnClicked_Icon() {
    // Volunteers converted from a floor's status come without a hero list. Missing is not the same
    // as empty: a list that is present but empty opens the popup without a request.
    if (!volunteer.Heroes.IsMissing())
        return UiWinPopUpGuildReinforceUserInfo::Create(volunteer);
    Game().Network().Guild.GetDetailReinforceUserInfo({volunteer.UserID, volunteer.FloorType},
                                                      Bind(this, &UiWinPopUpGuildReinforceUserInfo::Create),
                                                      TellGuildFailure);
}

void UiGuildReinforceUserListItem::OnSetItemData(int, ListEntry entry) {
    const GuildVolunteer& volunteer = entry.As<GuildVolunteer>();
    ShowMascot(*MascotTexture, volunteer.Mascot);
    UserNameLabel->Text = PlainText(volunteer.UserName);
    CollectedPowerLabel->Text = Format("{0:n1}", volunteer.CollectedProductionPower);
    CurrentPowerLabel->Text = Format("{0:n1}", volunteer.CurrentProductionPower);
}

void UiWinPopUpGuildReinforceUserInfo::Create(const GuildVolunteer& volunteer) {
    const auto window =
        Push<UiWinPopUpGuildReinforceUserInfo>("UI2/Window/Guild/WinPopUpGuildReinforceUserInfo");
    window->UserNameLabel->Text = PlainText(volunteer.UserName);
    ShowMascot(*window->MascotIcon, volunteer.Mascot);
    const auto& slots = window->PartyMemberIcons->Icons();
    auto slot = slots.begin();
    int mastery = 0;
    // Each hero counts towards the power, even when the icons have run out: with 5 slots and 7
    // heroes, all 7 are summed and the first 5 drawn.
    for (const HeroInfo& hero : volunteer.Heroes) {
        mastery += CommonCalculator::BuildPoint(hero);
        // The record is built from the sent data and not looked up by id, since the heroes may
        // belong to another member.
        if (slot != slots.end())
            (*slot++)->UpdateFrom(Player().HeroManager->CreateHeroDataFromHeroInfo(hero, false));
    }
    // placeholder
    window->PartyMemberIcons->ShowFirst(volunteer.Heroes.Count());
    window->PartyMemberIcons->SetClickHandler(
        [](StandardIconHandler& icon, bool) { UIWinPopUpHeroDetail::CreateForArena(icon.TargetHeroData()); });
    window->PowerLabel->Text = Format("{0:n0}", mastery);
    window->Show();
}

void UiWinPopUpGuildReinforceUserInfo::OnClicked_AccelerationButton() {
    LoggerYelt::Warning("Remove this acceleration button");
}

// --- All of them

void InventoryRowGuildReinforce::OnSetItemData(int, ListEntry entry) {
    const auto& volunteers = entry.As<std::vector<GuildVolunteer>>();
    // The last row may be short, so its leftover cells are hidden; a reused cell would otherwise
    // keep showing an earlier volunteer.
    for (std::size_t cell = 0; cell < Icons.size(); ++cell)
        cell < volunteers.size() ? Icons[cell]->UpdateFrom(volunteers[cell]) : Icons[cell]->HideAll();
}

void InventoryControllerGuildReinforceInfo::CreateListContents(
    const List<GuildReinforceUserInfo>& volunteers) {
    List<GuildVolunteer> withoutHeroes = Empty;
    // The values are given by position, so their order must match the fields of GuildVolunteer.
    // The hero list is left out as {}, which is what makes a click on the icon ask the server.
    for (const GuildReinforceUserInfo& each : volunteers)
        withoutHeroes.Add({each.UserID,
                           each.UserName,
                           each.Mascot,
                           each.CollectedProductionPower,
                           each.CurrentProductionPower,
                           {},
                           each.FloorType});
    CreateListContents(withoutHeroes);
}

void InventoryControllerGuildReinforceInfo::CreateListContents(const List<GuildVolunteer>& volunteers) {
    // Kept so that the detail button can lay out the same volunteers again without new data.
    shown = volunteers;
    // Sets the number of volunteers against the number of guild members, so the player's guild
    // record must be there by now.
    DivideBarLabel->Text = Format(ConstString.UI_GuildReinforceStatusMiddleBar, volunteers.Count(),
                                  Player().GuildDataManager->Info()->MemberInfos.Count());
    ShowArea();
}

void InventoryControllerGuildReinforceInfo::OnClicked_DetailButton() {
    detailAreaActivated = !detailAreaActivated;
    ShowArea();
}

// Fills only the area that is visible. The other catches up when the button is pressed, because
// that comes through here again.
void InventoryControllerGuildReinforceInfo::ShowArea() {
    SimpleArea->SetActive(!detailAreaActivated);
    DetailArea->SetActive(detailAreaActivated);
    // The label names the view that the button leads to, not the one on show.
    DetailButtonLabel->Text = detailAreaActivated ? ConstString.Simply : ConstString.Detail;
    if (detailAreaActivated)
        return DetailList->SetData(shown, true);
    List<std::vector<GuildVolunteer>> rows = Empty;
    // A new row starts whenever the place is a multiple of the row's size, so back() has a row to
    // add to from the first volunteer on. With 4 to a row, 9 volunteers make rows of 4, 4 and 1;
    // no volunteers make no rows.
    for (int place = 0; const GuildVolunteer& volunteer : shown) {
        if (place++ % InventoryRowGuildReinforce::IconCountInRow == 0)
            rows.Add({});
        rows.Edit().back().push_back(volunteer);
    }
    SimpleListContents->SetData(rows, true);
}

} // namespace inn
