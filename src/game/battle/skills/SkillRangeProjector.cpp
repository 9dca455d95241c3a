/*
 * Projects the picture of a skill's area onto the ground, and can draw its outline in dots for
 * developers. The pictures are loaded by initialize, which has to finish before the Show methods
 * have one to hand on. ShowRangeBox and ShowRangeCircle turn sizes into a cutoff, an aspect ratio
 * and a half height, and Show sets all of these together, so nothing is left of the shape shown
 * before. The debug drawer uses no projector: it places small props along the edge under an object
 * of its own.
 */
#include "battle/skills/SkillRangeProjector.h"

#include "app/assets/TextureManagers.h"
#include "battle/skills/SkillRangeProcedure.h"
#include "data/skills/SkillSpecs.h"
#include "engine/core/Bindable.h"
#include "engine/world/Material.h"
#include "engine/world/Projector.h"
#include "engine/world/Prop.h"
#include "world/actors/HeroActor.h"

#include <algorithm>
#include <cmath>

namespace inn {

BINDABLE(SkillRangeProjector, Component, Projector);

Routine SkillRangeProjector::initialize() {
    TextureContainer loaded;
    co_await TextureResourceManager::GetTextureCoroutine(&loaded, "RangeCircle");
    // Kept before the next load, which writes into the same container.
    circleTexture = loaded.Texture;
    co_await TextureResourceManager::GetTextureCoroutine(&loaded, "RangeBox");
    boxTexture = loaded.Texture;
}

void SkillRangeProjector::ShowRangeBox(float rangeX, float rangeY) {
    // Both are half sizes: 2 and 4 give a ratio of 0.5 and a half height of 4, so the half width
    // is 2 again. It divides by rangeY, which must not be 0.
    Show(boxTexture, 1, rangeX / rangeY, rangeY);
}

void SkillRangeProjector::ShowRangeCircle(float radius, float degree) {
    // The share of a full turn and a little more: 90 degrees give 0.26, and 360 give 1.01.
    Show(circleTexture, degree / 360 + 0.01f, 1, radius);
}

void SkillRangeProjector::Show(std::shared_ptr<const Picture> picture, float cutoff, float aspectRatio,
                               float size) {
    Projector->Material().Set("_ShadowTex", std::move(picture));
    Projector->Material().Set("_Cutoff", cutoff);
    Projector->AspectRatio = aspectRatio;
    Projector->HalfHeight = size;
    Projector->Owner().SetActive(true);
}

void SkillRangeProjector::Hide() { Projector->Owner().SetActive(false); }

void SkillRangeProjector::SetPosition(Vec3 pos, float angleY) {
    Projector->Owner().SetPosition(pos);
    // Turns about the upright axis alone; the other two angles become 0.
    Projector->Owner().SetEulerAngles({0, angleY, 0});
}

// --- For developers

namespace {

// Around the middle, looking along z. The last corner joins the first.
std::vector<Vec3> CornersOf(const SkillSpec& skill) {
    if (skill.SkillRangeType == SkillRangeType::Box) {
        const float x = skill.SkillRangeX / 2, z = skill.SkillRangeY / 2;
        // In order around the edge, since neighbours in the list are joined by a line.
        return {{-x, 0, -z}, {-x, 0, z}, {x, 0, z}, {x, 0, -z}};
    }
    std::vector<Vec3> corners;
    // A sector starts at its middle, so that the first and the closing line become its straight
    // sides. A full circle must not have this corner.
    if (skill.SkillRangeDegree < 360)
        corners.emplace_back(0);
    const float half = glm::radians(std::min(skill.SkillRangeDegree, 360.0f)) / 2;
    // A point every 0.05 radians. A sector of 90 degrees runs from -0.785 and gets 32 points, the
    // last at about 0.765, so the arc can end up to a step short.
    for (float turn = -half; turn <= half; turn += 0.05f)
        corners.push_back(Vec3(std::sin(turn), 0, std::cos(turn)) * skill.SkillRangeRadius);
    return corners;
}

void DrawDottedLine(Object& drawing, Vec3 from, Vec3 to) {
    constexpr float dotSize = 0.15f;
    // A line of length 1 gets 7 dots, from 0 to 0.9. One without length gets none, so no direction
    // is needed for it.
    for (float along = 0; along < glm::length(to - from); along += dotSize) {
        Object& place = Object::Make("Dot", drawing);
        place.SetLocalPosition(from + Normalised(to - from) * along);
        Prop& dot = place.Add<Prop>();
        dot.Way = PropWay::Lying;
        dot.Height = dotSize;
        dot.Tint = {1, 0, 0, 1};
    }
}

} // namespace

void SkillRangeDebugDrawer::DebugDrawSkillRange(HeroActor& actor, const SkillSpec& skill) {
    if (skill.SkillRangeType == SkillRangeType::None)
        return;
    Object& drawing = Object::Make("SkillRange");
    // Lifted a little, so that the dots do not lie in the ground itself.
    drawing.SetPosition(SkillRangeProcedure::GetCenterPos(actor, &skill) + Vec3(0, 0.1f, 0));
    drawing.SetEulerAngles({0, YawOf(actor.Forward()), 0});
    const std::vector<Vec3> corners = CornersOf(skill);
    for (std::size_t index = 0; index < corners.size(); ++index)
        DrawDottedLine(drawing, corners[index], corners[(index + 1) % corners.size()]);
    // After the dots are made, as it has to reach them too.
    drawing.SetLayerOfTree(actor.Owner().Layer());
    drawing.DestroyAfter(0);
}

} // namespace inn
