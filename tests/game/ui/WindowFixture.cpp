/*
 * Builds what the window tests share: a private copy of the game's content with two windows added,
 * and the main scene with its window stack. The windows' Create methods push a template onto the
 * stack, fill the window and then show it, so a test gets a window that has begun to open and
 * needs a frame to be open.
 */
#include "tests/game/ui/WindowFixture.h"

#include "engine/core/Bindable.h"

namespace inn {

// The fields named here are not assigned in the code; they carry the names of the parts in the
// templates below, so a field and its part must be renamed together.
BINDABLE(GuestRow, BaseListItem, NameLabel, RoomLabel);
BINDABLE(UiWinGuestBook, UiWindow, TitleLabel, Tabs, GuestList, Nights);
BINDABLE(UiWinTestNotice, UiWindow, MessageLabel);

void GuestRow::OnSetItemData(int index, ListEntry data) {
    NameLabel->Text = data.As<std::string>();
    // Rooms count from 1, the list's index from 0.
    RoomLabel->Text = std::to_string(index + 1);
}

Ref<UiWinGuestBook> UiWinGuestBook::Create(const List<std::string>& guests) {
    const auto window = Push<UiWinGuestBook>("UI2/Window/GuestBook");
    // Only three of the four tabs are put to use, with the first selected; the spare one stays
    // hidden.
    window->Tabs->Initialize(3, 0);
    window->GuestList->SetData(guests, true);
    window->Nights->Init(1, 5, 2, {});
    window->Show();
    return window;
}

Ref<UiWinTestNotice> UiWinTestNotice::Create(std::string name) {
    const auto window = Push<UiWinTestNotice>("UI2/Window/Notice");
    // The name has to be there before Show, because each event writes it into Life.
    window->Name = std::move(name);
    window->MessageLabel->Text = "The kitchen is on fire.";
    window->Show();
    return window;
}

WindowFixture::WindowFixture(const HeadlessSettings& device) : EngineFixture(Play::OwnContent, device) {
    // The path is relative, so tests must run from the folder that holds the content. The
    // templates below go into the copy and leave the original as it is.
    std::filesystem::copy("content", Content.Path(), std::filesystem::copy_options::recursive);
    Content.Write("UI2/Window/Notice.template.json", R"json({
        "From": "UI2/Parts/Notice", "UiWinTestNotice": {},
        "Parts": {"OKButton": {"Button": "OnButtonClicked_Base_Close"}}
    })json");
    // Only the first two tabs name a page. The row called item is inactive, as it serves the list
    // as the model for its rows, and the arrows refer to the list by its name.
    Content.Write("UI2/Window/GuestBook.template.json", R"json({
        "From": "UI2/Parts/Window", "UiWinGuestBook": {},
        "Parts": {
            "TitleLabel": {"Label": "Guest Book"},
            "CloseButton": {"Button": "OnButtonClicked_Base_Close"},
            "Contents": {"Column": {"Spacing": 14, "Stretches": true}, "Children": [
                {"From": "UI2/Parts/LayerTabController", "Name": "Tabs", "Children": [
                    {"From": "UI2/Parts/LayerTab", "Name": "GuestTab", "LayerTab": {"Contents": "GuestPage"}, "Parts": {"TabLabel": {"Label": "Guests"}}},
                    {"From": "UI2/Parts/LayerTab", "Name": "HouseTab", "LayerTab": {"Contents": "HousePage"}, "Parts": {"TabLabel": {"Label": "House"}}},
                    {"From": "UI2/Parts/LayerTab", "Name": "DebtTab", "Parts": {"TabLabel": {"Label": "Debts"}}},
                    {"From": "UI2/Parts/LayerTab", "Name": "SpareTab"}
                ]},
                {"Name": "GuestPage", "Widget": {}, "Fill": {}, "Column": {"Spacing": 14, "Stretches": true}, "Children": [
                    {"From": "UI2/Parts/AdvenceListContent", "Name": "GuestList", "Children": [
                        {"From": "UI2/Parts/Row", "Name": "item", "Active": false, "GuestRow": {}, "Children": [
                            {"From": "UI2/Parts/Slot", "Parts": {"Icon": {"Sprite": "Check"}}},
                            {"Name": "NameLabel", "Label": {"Style": "Text"}, "Fill": {}},
                            {"Name": "RoomLabel", "Label": {"Style": "Heading", "Size": [80, 0]}}
                        ]}
                    ]},
                    {"From": "UI2/Parts/ScrollArrows", "Name": "Arrows", "ScrollIndicator": {"TargetList": "GuestList"}}
                ]},
                {"Name": "HousePage", "Widget": {}, "Fill": {}, "Column": {"Stretches": true}, "Children": [
                    {"From": "UI2/Parts/UiScrollTextBox", "Name": "Rules"}
                ]},
                {"Name": "Buttons", "Widget": {"Size": [0, 104]}, "Row": {"Spacing": 30}, "Children": [
                    {"From": "UI2/Parts/ValueSelector", "Name": "Nights"}, {"From": "UI2/Parts/ConfirmButton"}
                ]}
            ]}
        }
    })json");
    Instantiate("UI2/MainUi");
    // Life is static and outlasts a fixture, so notes of an earlier test would otherwise turn up
    // in the next one.
    UiWinTestNotice::Life.clear();
}

} // namespace inn
