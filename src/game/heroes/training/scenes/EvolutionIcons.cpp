/*
 * Draws the icons of an evolution on the close-up picture rather than in the world. The control
 * makes one stone for each piece of material and keeps them until they are destroyed together;
 * meanwhile each stone moves itself frame by frame towards its hero. The skill icon is on its own:
 * it is made, sent upwards and timed for removal in a single call. World points pass through the
 * camera rig's PlaceOnPicture first.
 */
#include "heroes/training/scenes/EvolutionIcons.h"

#include "app/GlobalObjectHolder.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "heroes/screens/skills/SkillIcons.h"
#include "world/actors/HeroActor.h"
#include "world/cutscenes/InnEventCameraControl.h"

#include <cmath>

namespace inn {

BINDABLE(HeroEvolutionUIIcon, Component, Icon);
BINDABLE(EvolutionRewardIconHandler, Component, Icon);

namespace {

InnEventCameraControl& Rig() { return *SceneObjects().InnEventCameraControl; }

// Hung on the picture's own object, because the positions set afterwards are local ones that come
// from PlaceOnPicture.
template <class T> Ref<T> PutOnCloseUp(std::string_view templatePath) {
    return Instantiate<T>(templatePath, Rig().InnEventControlUI->CameraTargetTexture->Owner());
}

} // namespace

// --- Stones

void HeroEvolutionUIIcon::Init(HeroActor& hero, std::string_view iconName) {
    targetHero = hero;
    Icon->Picture = LoadIcon(iconName);
    // Stones start equally far out, so a random angle keeps the pieces of one material from lying
    // on top of each other.
    degreeFromCenter = LooseRandom().Range(0.0f, 360.0f);
    Place();
}

void HeroEvolutionUIIcon::OnUpdate() {
    constexpr float moveSpeed = 70, rotateSpeed = 180, scaleSpeed = 0.05f;
    if (!targetHero)
        return;
    const float seconds = Time().Delta();
    // From 200 at 70 a second a stone arrives after about 2.9 seconds, just within the three
    // seconds of the glow; by then its scale is about 0.86. The floor of 0 keeps it from coming
    // out on the other side.
    distanceFromCenter = std::max(distanceFromCenter - moveSpeed * seconds, 0.0f);
    degreeFromCenter = std::fmod(degreeFromCenter + rotateSpeed * seconds, 360.0f);
    scale -= scaleSpeed * seconds;
    Place();
}

void HeroEvolutionUIIcon::Place() const {
    // Worked out anew at each step, so that the spiral stays on the hero when the hero or the
    // camera moves. The point lies 1.5 above its position.
    const Vec3 centre = Rig().PlaceOnPicture(targetHero->Position() + Vec3(0, 1.5f, 0));
    const float angle = glm::radians(degreeFromCenter);
    Owner().SetLocalPosition(centre + Vec3(std::sin(angle), std::cos(angle), 0) * distanceFromCenter);
    Owner().SetLocalScale(Vec3(scale));
}

void HeroEvolutionUIIconControl::ShowIcons(const HeroData& hero) {
    const HeroEvolutionSpec& cost = *CommonCalculator::FindEvolutionCost(*hero.HeroSpec);
    for (std::size_t at = 0; at < cost.Materials.size(); ++at) {
        const ItemGenBaseSpec* const material = Specs().ItemGenSpec->FindBaseSpec(cost.Materials[at]);
        // A material without a base spec gets no stones, but the others are still shown.
        for (int piece = 0; material && piece < cost.Quantitiies[at]; ++piece) {
            iconList.push_back(PutOnCloseUp<HeroEvolutionUIIcon>("UI2/HeroEvolution/HeroEvolutionStone"));
            iconList.back()->Init(*hero.Actor, material->IconName);
        }
    }
}

void HeroEvolutionUIIconControl::DestroyIcons() {
    // The list is emptied before the stones go, so a second call finds nothing to destroy.
    for (const Ref<HeroEvolutionUIIcon>& icon : std::exchange(iconList, {}))
        icon->Owner().Destroy();
}

// --- The new skill

void EvolutionRewardIconHandler::ShowIcon(const PassiveSkillSpec& skill, int skillLevel, Vec3 worldPos) {
    constexpr float riseTime = 0.5f, lifeTime = 2.2f;
    const auto reward = PutOnCloseUp<EvolutionRewardIconHandler>("UI2/HeroEvolution/EvolutionRewardIcon");
    reward->Icon->Icon().UpdateFrom(skill, skillLevel, false, true);

    Object& object = reward->Owner();
    const Vec3 feet = Rig().PlaceOnPicture(worldPos);
    object.SetLocalScale(Vec3(0.5f));
    object.SetLocalPosition(feet + Vec3(0, 260, 0));
    ScaleTo(object, Vec3(1), riseTime);
    MoveLocalTo(object, feet + Vec3(0, 420, 0), riseTime).Ease(Easing::Linear);
    object.DestroyAfter(lifeTime);
}

} // namespace inn
