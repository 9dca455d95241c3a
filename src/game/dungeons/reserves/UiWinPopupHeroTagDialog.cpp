#include "dungeons/reserves/UiWinPopupHeroTagDialog.h"

#include "dungeons/reserves/ReserveDungeonController.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroIconLabels.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinPopupHeroTagDialog, UiWindow, HeroHolder, HeroSelector, Arrows, OnSelectHeroInBattleClicked,
         ReplaceHero);

Ref<UiWinPopupHeroTagDialog> UiWinPopupHeroTagDialog::Create(const StageData& stage, Callback onReplaceHero) {
    if (stage.StageSpec->Type != StageType::Infinite && stage.StageSpec->Type != StageType::GuildRaid)
        throw std::logic_error("미믹 / 길드레이드 아니면 태그에 들어올 일이 없음");
    const auto window = Push<UiWinPopupHeroTagDialog>("UI2/Dungeon/WinPopupHeroTagDialog");
    window->onReplaceHero = std::move(onReplaceHero);
    window->Init(stage);
    window->Show();
    return window;
}

void UiWinPopupHeroTagDialog::Init(const StageData& stage) {
    for (const Ref<HeroActor>& actor : stage.LevelData->FriendActors)
        _heroList.push_back(actor->HeroData);
    std::ranges::stable_sort(_heroList, {}, [](const auto& hero) { return hero->Actor->FormationIndex; });

    const HeroDataList& entered = ReserveDungeonController::Of(stage.StageSpec->Type).GetEnteredHeroes();
    const auto& icons = HeroHolder->Icons();
    HeroHolder->ShowFirst(entered.size());
    for (std::size_t place = 0; place < std::min(icons.size(), entered.size()); ++place)
        ShowHero(*icons[place], entered[place]);
}

void UiWinPopupHeroTagDialog::ShowHero(StandardIconHandler& icon, const std::shared_ptr<HeroData>& hero) {
    const bool isOnField = std::ranges::count(_heroList, hero) > 0;
    const bool canComeIn = !isOnField && hero->Actor->AmIAlive;
    icon.UpdateFrom(hero);
    icon.SetButtonColor(canComeIn);
    if (canComeIn) {
        icon.SetClickHandler(Bind(this, &UiWinPopupHeroTagDialog::OnSelectHeroEventHandler));
        icon.HeroIconControl->ShowHPGauge();
        return;
    }
    icon.SetClickHandler(nullptr);
    isOnField ? icon.HeroStateLabelControl->SetInBattleLabel()
              : icon.HeroStateLabelControl->SetCannotTagHeroLabel();
}

void UiWinPopupHeroTagDialog::OnSelectHeroEventHandler(StandardIconHandler& icon, bool) {
    const bool isChosen = !icon.CheckControl->IsChecked();
    for (const Ref<StandardIconHandler>& each : HeroHolder->Icons())
        each->CheckControl->SetChecked(isChosen && each == &icon);
    _srcHero = isChosen ? icon.TargetHeroData() : nullptr;
    OnChoiceChanged(isChosen, 0);
}

void UiWinPopupHeroTagDialog::OnSelectHeroInBattleClicked(int index) {
    if (index >= std::ssize(_heroList))
        return;
    const bool isChosen = _destHero != _heroList[index];
    for (int place = 0; place < std::ssize(HeroSelector); ++place)
        HeroSelector[place]->Owner().SetActive(isChosen && place == index);
    _destHero = isChosen ? _heroList[index] : nullptr;
    OnChoiceChanged(isChosen, 180);
}

void UiWinPopupHeroTagDialog::OnChoiceChanged(bool isChosen, float arrowAngle) {
    Arrows->SetActive(isChosen);
    Arrows->SetLocalEulerAngles({0, 0, arrowAngle});
    ReplaceHero();
}

void UiWinPopupHeroTagDialog::ReplaceHero() {
    if (_srcHero && _destHero)
        Hide();
}

void UiWinPopupHeroTagDialog::OnClosedEvent() {
    if (const Callback tell = std::exchange(onReplaceHero, {}))
        tell(_destHero.get(), _srcHero.get());
}

} // namespace inn
