/*
 * Fills lists of pictures to choose from, and runs the popups that pick a guild's logo or flag. An
 * entry's place in its list carries the meaning: the names are built in index order, so the chosen
 * index leads back to a logo part or a country code. A popup fills its lists first and then
 * chooses what its target shows. The logo popup joins its two choices in a preview, the flag popup
 * reads its list directly. Confirming writes to the target and then runs the callback.
 */
#include "guild/emblem/EmblemSelection.h"

#include "constants/ClientConstants.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/lists/InventoryRows.h"
#include "ui/lists/AdvenceListContent.h"

#include <algorithm>

namespace inn {

using namespace ClientConstants;

BINDABLE(PictureChoiceList, Component, ListContents);
BINDABLE(InventoryControllerGuildLogo, PictureChoiceList);
BINDABLE(InventoryControllerCountryFlag, PictureChoiceList);
BINDABLE(UiWinPopUpSelectGuildLogo, UiWindow, Preview, BackgroundList, ForegroundList, OnClicked_Confirm);
BINDABLE(UiWinPopUpSelectGuildFlag, UiWindow, FlagList, OnClicked_Confirm);
BINDABLE(GuildEmblemChoice, Component, LogoPreview, FlagPreview, OnClicked_SelectGuildLogo,
         OnClicked_SelectGuildFlag);

// --- The lists

void PictureChoiceList::Fill(const std::vector<std::string>& names) {
    // Filling neither resets the chosen index nor marks an entry, so Choose has to follow.
    IconDataList.clear();
    List<InventoryRowOther::Data> rows = Empty;
    // The loop ends because BuildFrom takes the names it has used off the front of the span.
    for (std::span<const std::string> left = names; !left.empty();) {
        auto row = InventoryRowOther::Data::BuildFrom(left, true);
        row.SetUpIcon = Bind(this, [this](InventoryIconOther& cell) {
            // The handler asks the cell for its context at the time of the click, so it reports
            // what the cell shows then and not what it showed when it was set up.
            cell.Clicked += Bind(this, [this](InventoryIconOther& clicked, bool isLongPress) {
                OnClicked(clicked.CurrentIconContext, isLongPress);
            });
        });
        // The flat list holds the same contexts as the rows, in the same order, so a place in it
        // counts across rows: with five to a row, the first picture of the second row is index 5.
        IconDataList.insert(IconDataList.end(), row.IconDataList.begin(), row.IconDataList.end());
        rows.Add(std::move(row));
    }
    ListContents->SetData(rows, true);
}

void PictureChoiceList::Clear() { Fill({}); }

// An index outside the list falls back to 0: in a list of 30, both -1 and 30 choose the first
// entry. An empty list gives 0 as well, with nothing to mark.
void PictureChoiceList::Choose(int index) {
    chosen = index >= 0 && index < std::ssize(IconDataList) ? index : 0;
    for (int place = 0; const PictureContext& context : IconDataList)
        context->SetChosen(place++ == chosen);
}

void PictureChoiceList::OnClicked(const PictureContext& context, bool isLongPress) {
    // A context that is not in the list gives the list's size as its place, which Choose turns
    // into 0.
    Choose(static_cast<int>(std::ranges::find(IconDataList, context) - IconDataList.begin()));
    // Raised last, because the logo popup's handler reads ChosenIndex to redraw its preview.
    Clicked(context, isLongPress);
}

void InventoryControllerGuildLogo::CreateListContents(bool isBackground) {
    std::vector<std::string> names;
    // The index must run from 0 without gaps, since the list place is also the number in the
    // texture's name and a part of the logo id.
    for (int index = 0; index < (isBackground ? MaxGuildLogoBackgroundCount : MaxGuildLogoForegroundCount);
         ++index)
        names.push_back(
            Format(isBackground ? TextureNameFormat_GuildLogoBG : TextureNameFormat_GuildLogoFG, index));
    Fill(names);
}

void InventoryControllerCountryFlag::CreateListContents() {
    std::vector<std::string> names;
    // The order of the codes must be kept, because the flag popup uses the chosen index to read
    // this same table.
    for (const std::string_view code : AvailableGuildCountryCodes)
        names.push_back(Format(TextureNameFormat_CountryFlag, code));
    Fill(names);
}

// --- The popups

Ref<UiWinPopUpSelectGuildLogo> UiWinPopUpSelectGuildLogo::Create(GuildIconHandler& target,
                                                                 std::function<void()> callback) {
    const auto window = Push<UiWinPopUpSelectGuildLogo>("UI2/Window/Guild/WinPopUpSelectGuildLogo");
    window->target = target;
    window->callback = std::move(callback);
    // Both lists are filled before anything is chosen; on an empty list Choose would fall back to
    // 0 and lose the current logo.
    for (const auto& list : {window->BackgroundList, window->ForegroundList}) {
        list->CreateListContents(list == window->BackgroundList);
        list->Clicked += Bind(window.Get(), [window](const PictureContext&, bool) { window->ShowPreview(); });
    }
    // Splits the id that ShowPreview later joins: 307 chooses background 3 and foreground 7, and 3
    // * 100 + 7 is 307 again.
    window->BackgroundList->Choose(target.LogoID() / GuildIconHandler::LogosOfABackground);
    window->ForegroundList->Choose(target.LogoID() % GuildIconHandler::LogosOfABackground);
    // Choose does not raise Clicked, so the first preview has to be drawn by hand.
    window->ShowPreview();
    window->Show();
    return window;
}

void UiWinPopUpSelectGuildLogo::ShowPreview() {
    // The preview also stores the pending logo id, which OnClicked_Confirm takes from there.
    Preview->UpdateFrom(BackgroundList->ChosenIndex() * GuildIconHandler::LogosOfABackground +
                        ForegroundList->ChosenIndex());
}

void UiWinPopUpSelectGuildLogo::OnClicked_Confirm() {
    Hide();
    // The target changes before the callback runs, so that the callback can already read the new
    // logo from it.
    target->UpdateFrom(Preview->LogoID());
    if (callback)
        callback();
}

Ref<UiWinPopUpSelectGuildFlag> UiWinPopUpSelectGuildFlag::Create(GuildIconHandler& target,
                                                                 std::function<void()> callback) {
    const auto window = Push<UiWinPopUpSelectGuildFlag>("UI2/Window/Guild/WinPopUpSelectGuildFlag");
    window->target = target;
    window->callback = std::move(callback);
    window->FlagList->CreateListContents();
    // For a code that is not in the table, find gives the end, so the index equals the table's
    // size and Choose falls back to the first flag.
    const auto current =
        std::ranges::find(AvailableGuildCountryCodes, std::string_view(target.CountryCode()));
    window->FlagList->Choose(static_cast<int>(current - AvailableGuildCountryCodes.begin()));
    window->Show();
    return window;
}

void UiWinPopUpSelectGuildFlag::OnClicked_Confirm() {
    Hide();
    // The list was filled from this table in order, so the chosen index fits both.
    target->UpdateFrom(Text(AvailableGuildCountryCodes.at(FlagList->ChosenIndex())));
    if (callback)
        callback();
}

// The previews hold the form's values as well: a popup starts from what its preview was last given
// and writes the confirmed choice back into it.
void GuildEmblemChoice::Show(int logoID, const Text& countryCode) {
    LogoPreview->UpdateFrom(logoID);
    FlagPreview->UpdateFrom(countryCode);
}

} // namespace inn
