// What the three cut-scenes of growth share. Game() keeps one of each; their routines run on
// SceneObjects().ActorController.
//
// A scene is first prepared, while its request is under way: its heroes get fresh actors, hidden. Then it
// is either abandoned, or played: the camera flies in, the training room is locked, the scene performs, the
// hero goes back to its life, and the screen is given back.
#pragma once

#include "data/presentation/SoundSpecs.h"
#include "engine/core/Routine.h"
#include "heroes/HeroLists.h"

#include <functional>
#include <memory>

namespace inn {

class HeroActor;
class InnEventCameraCompanion;
class TrainingRoom_01_Actor;

class GrowthScene {
public:
    virtual ~GrowthScene() = default;

    bool HeroLoadingDone = false;
    // After the preparation. The heroes walk in again in their own time.
    void Abandon();

protected:
    using HeroPtr = std::shared_ptr<HeroData>;

    Routine Prepare(HeroPtr chosen, HeroPtr partner = {});
    Routine Play(HeroVoiceType voice, std::function<void()> callback);

    // --- A scene's own
    virtual InnEventCameraCompanion& Camera() const = 0;
    virtual void Ready(HeroActor& actor) = 0; // each prepared one
    virtual Routine Perform() = 0;

    // --- Steps for them
    static TrainingRoom_01_Actor& Room();
    static Routine LoadActor(HeroPtr hero, bool isWandering = true); // a fresh one, who must stay in the inn
    static void RemoveActor(HeroData& hero);
    static Routine PlayRoomClip(std::string_view clip);
    // Everybody on stage glows brighter for three seconds. The call gets the share of that time.
    Routine Glow(std::function<void(float)> eachFrame = {});
    void RestoreMainHeroColor() const;
    Routine WaitUntilStanding();
    static Routine Poll(float interval, std::function<bool()> holds);

    HeroPtr oriHero;    // whom the player has chosen
    HeroPtr targetHero; // on stage: that one, or a double of one whom something holds
    HeroPtr subHero;    // beside it, in a fusion

private:
    HeroDataList Cast() const;
    void FinalizeHero(HeroVoiceType voice) const;

    bool isDouble = false;
};

} // namespace inn
