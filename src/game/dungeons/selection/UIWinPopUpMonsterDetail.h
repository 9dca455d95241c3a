// A monster's name, nature and strength: what a tap on its icon shows.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

#include <memory>

namespace inn {

class HeroData;
class StandardIconDefaultHolder;

class UIWinPopUpMonsterDetail : public UiWindow {
public:
    static Ref<UIWinPopUpMonsterDetail> Create(const std::shared_ptr<HeroData>& data);

    Ref<Label> MonsterNameLabel, MonsterCharacterLabel, MonsterIdLabel;
    Ref<StandardIconDefaultHolder> MonsterIcon;
    Ref<Label> AttackLabel, AttackValueLabel, HPLabel, HPValueLabel;
    Ref<Label> P_DefenceLabel, P_DefenceValueLabel, M_DefenceLabel, M_DefenceValueLabel;

private:
    void Init(const std::shared_ptr<HeroData>& data);
};

} // namespace inn
