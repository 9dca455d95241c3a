// An arrow that points at an object of the inn, until the feature that showed it hides it.
#pragma once

#include "quests/tutorial/TutorialArrow.h"

#include <memory>

namespace inn {

struct LevelData;

// The arrow itself, "UI2/PickingIndicator/PickingArrowForObject".
class PickingArrowForObjectPositionControl : public Component {
public:
    Ref<inn::TutorialArrow> TutorialArrow;

    // With a level, it stays between that one's floor and ceiling.
    void Init(Ref<Object> target, Vec3 posOffset, std::shared_ptr<LevelData> level);
    void Hide() { TutorialArrow->Hide(); }

    void OnAfterUpdate() override { SetPosition(); }

private:
    void SetPosition();

    Ref<Object> target;
    Vec3 posOffset{0, 0, 0};
    std::shared_ptr<LevelData> containingLevel;
};

class PickingArrowForObjectControl {
public:
    PickingArrowForObjectControl(Ref<Object> target, std::shared_ptr<LevelData> level)
        : target(target), level(std::move(level)) {}

    void Show(Vec3 posOffset); // in place of one that it shows already
    void Hide();

private:
    Ref<Object> target;
    std::shared_ptr<LevelData> level;
    Ref<PickingArrowForObjectPositionControl> indicator;
};

} // namespace inn
