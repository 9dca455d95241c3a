// Has the player pick one on the field and a living reserve, in either order. It lies over the battle, which
// goes on, and closes with the second choice.
#pragma once

#include "engine/ui/Sprite.h"
#include "heroes/HeroLists.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class StageData;
class StandardIconDefaultHolders;
class StandardIconHandler;

class UiWinPopupHeroTagDialog : public UiWindow {
public:
    // However it closes. Each is null where none was chosen.
    using Callback = std::function<void(HeroData* dest, HeroData* src)>;
    static Ref<UiWinPopupHeroTagDialog> Create(const StageData& stage, Callback onReplaceHero);

    Ref<StandardIconDefaultHolders> HeroHolder;
    std::vector<Ref<Sprite>> HeroSelector; // the markers over the skill buttons, from the left
    Ref<Object> Arrows;

    void OnSelectHeroInBattleClicked(int index);
    void ReplaceHero();
    void OnClosedEvent() override;

private:
    void Init(const StageData& stage);
    void ShowHero(StandardIconHandler& icon, const std::shared_ptr<HeroData>& hero);
    void OnSelectHeroEventHandler(StandardIconHandler& icon, bool isLongPress);
    void OnChoiceChanged(bool isChosen, float arrowAngle);

    HeroDataList _heroList; // those on the field, from the left
    std::shared_ptr<HeroData> _srcHero, _destHero;
    Callback onReplaceHero;
};

} // namespace inn
