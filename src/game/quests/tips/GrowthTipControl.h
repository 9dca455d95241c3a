// Advice on how a party grows stronger: up to six buttons, and the words of the chosen one. What the story
// has not opened yet is left out; a young inn, which can do none of it, gets a first word instead. A window
// gets it by putting the generator on an object, 560 units wide and 380 high, where it shall stand.
#pragma once

#include "engine/core/Bind.h"
#include "engine/records/Enum.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"
#include "quests/main/ContentLocks.h"

#include <vector>

namespace inn {

NAMED_ENUM(GrowthTipType, EnhanceEquip, EnhanceHero, TranscendHero, EvolveEquip, SkillUpHero, ModifyEquip);

class GrowthTipItem : public Component {
public:
    GrowthTipType TipType{};
    MainQuestLockContentType Content = MainQuestLockContentType::Invalid; // what it needs
    Ref<Object> FocusImage;
    Event<GrowthTipType> OnItemClicked;

    void OnClickedSelf() { OnItemClicked(TipType); }
};

class GrowthTipDescPanel : public Component {
public:
    GrowthTipType TipType{};
};

class GrowthTipControl : public Component {
public:
    Ref<Object> Tips, FirstAdvice;

    void Init();
    void SelectRandomItem(); // any but the last of several
    // Where it has no button or no words for a tip, the last ones stay.
    void OnItemClicked(GrowthTipType tipType);

private:
    std::vector<Ref<GrowthTipItem>> ItemList;
    std::vector<Ref<GrowthTipDescPanel>> DescPanelList;
};

class GrowthTipControlGenerator : public Component {
public:
    void OnCreate() override;
};

} // namespace inn
