// Shows on the ground whom a skill would reach.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <memory>

namespace engine {
class Picture;
class Projector;
} // namespace engine

namespace inn {

class HeroActor;
struct SkillSpec;

// While the player holds a skill button. SceneObjects().SkillRangeProjector.
class SkillRangeProjector : public Component {
public:
    Routine initialize(); // loads its pictures, at the start of the game

    void ShowRangeBox(float rangeX, float rangeY); // from its middle to its sides, and to its ends
    void ShowRangeCircle(float radius, float degree);
    void Hide();
    void SetPosition(Vec3 pos, float angleY); // anywhere above its middle

private:
    void Show(std::shared_ptr<const Picture> picture, float cutoff, float aspectRatio, float size);

    Ref<engine::Projector> Projector;
    std::shared_ptr<const Picture> circleTexture, boxTexture;
};

// --- Not used by the game yet

// For developers: red dots along its edge, for a moment.
struct SkillRangeDebugDrawer {
    static void DebugDrawSkillRange(HeroActor& actor, const SkillSpec& skill);
};

} // namespace inn
