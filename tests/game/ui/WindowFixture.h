// A fixture with the window stack of the main scene, and two windows: a notice and a guest book with
// tabs, a list and a number to choose.
#pragma once

#include "tests/support/EngineFixture.h"
#include "ui/controls/LayerTabController.h"
#include "ui/controls/ValueSelector.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

class GuestRow : public BaseListItem {
public:
    Ref<Label> NameLabel;
    Ref<Label> RoomLabel;
    void OnSetItemData(int index, ListEntry data) override;
};

class UiWinGuestBook : public UiWindow {
public:
    static Ref<UiWinGuestBook> Create(const List<std::string>& guests);

    Ref<Label> TitleLabel;
    Ref<LayerTabController> Tabs;
    Ref<AdvenceListContent> GuestList;
    Ref<ValueSelector> Nights;
};

// Writes down what happens to it.
class UiWinTestNotice : public UiWindow {
public:
    static Ref<UiWinTestNotice> Create(std::string name);
    static inline std::string Life;

    std::string Name;
    Ref<Label> MessageLabel;

    void OnOpeningEvent() override { Note("opening"); }
    void OnOpenEvent(bool isByRefresh) override { Note(isByRefresh ? "refreshed" : "open"); }
    void OnShowAgainAnimationDone() override { Note("again"); }
    void OnClosingEvent() override { Note("closing"); }
    void OnClosedEvent() override { Note("closed"); }

private:
    void Note(std::string_view what) { Life.append(Name).append(" ").append(what).append("; "); }
};

class WindowFixture : public EngineFixture {
protected:
    explicit WindowFixture(const HeadlessSettings& device = {.Language = "en"});

    UiWindowStack& Stack() const { return *MainUiConnector::Instance->WindowStack; }
    static std::string TakeLife() { return std::exchange(UiWinTestNotice::Life, {}); }
};

} // namespace inn
