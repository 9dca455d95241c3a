// Lets the player choose one kind of hero among those of one grade and evolution. The caller waits on the
// result, which it shares with the window:
//
//     co_await Until([result] { return result->isClosing; });
#pragma once

#include "engine/ui/Button.h"
#include "heroes/screens/collection/HeroKindRow.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Heroes.h"

namespace inn {

class AdvenceListContent;

class UiWinHeroSelection : public UiWindow {
public:
    enum class PortraitTypes { Dario, Cat1 }; // who asks

    struct Result {
        bool isClosing = false;
        const HeroSpec* SelectedHeroSpec = nullptr; // null unless the window was left by its OK button
    };

    static Ref<UiWinHeroSelection> Create(PortraitTypes portraitType, std::string_view titleString,
                                          std::string_view dialogString, std::string_view descString,
                                          HeroGrade heroGrade, int heroEvolution,
                                          const List<Text>& excludingUniqueNames,
                                          std::shared_ptr<Result> result);

    Ref<Label> WindowTitle, DialogLabel, DescLabel;
    Ref<Sprite> PortraitSprite;
    Ref<Button> OKButton;
    Ref<AdvenceListContent> HeroCollectionList;

    const HeroSpec* SelectedHeroSpec() const { return result->SelectedHeroSpec; }
    void SetOkButtonEnabled(bool isEnabled) { OKButton->SetEnabled(isEnabled); }
    void OnIconSelected(StandardIconHandler& icon); // the chosen one is let go
    void OnOKButtonClicked();
    void OnCancelButtonClicked() { Hide(); }

    void OnClosingEvent() override { Withdraw(); }
    void OnDestroy() override { Withdraw(); }

private:
    void ListKinds(HeroGrade grade, int evolution, const List<Text>& excluded);
    void Withdraw(); // any way out but OK, so that nobody waits for ever

    std::shared_ptr<Result> result = std::make_shared<Result>();
};

// A tap chooses, a long press opens the preview.
class UiHeroSelectionRow : public HeroKindRow {
public:
    void UpdateHeroIcons() override;
    void SelectIcon(const HeroSpec* heroSpec); // ticks it, and no other

private:
    UiWinHeroSelection& OwnerWindow() const { return *Owner().GetInParents<UiWinHeroSelection>(); }
    void OnIconClicked(StandardIconHandler& icon, bool isLongPress) override;
};

} // namespace inn
