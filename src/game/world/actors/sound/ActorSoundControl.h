// The sounds that the tables name for an actor, from its making to its end. While it is in a level they are
// as loud as that level is.
#pragma once

#include "app/sound/SoundSource.h"
#include "engine/core/Component.h"
#include "engine/records/Text.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

class Actor;
class HeroActor;
class PropActor;
struct SkillSpec;

class ActorSoundControl : public Component {
public:
    Ref<Object> SoundEffectObject; // the sources are below it
    std::map<std::string, SoundSourceAndVolume, std::less<>> SoundsMap;

    // With the SoundNames of the actor's row.
    void Init(const std::vector<Text>& names);
    bool HasSoundSource(std::string_view soundName) const { return SoundsMap.contains(soundName); }
    void AddSoundSource(SoundSource& sound, std::string_view soundName);
    void UnloadSoundSources();

    void InitializeForLevel();
    void finalizeForLevel();

protected:
    virtual Actor& GetActor() const = 0;
    virtual void InitSoundSources(const std::vector<Text>& names);
    Ref<SoundSource> Find(std::string_view soundName) const;
    void Prepare();
};

class HeroActorSoundControl : public ActorSoundControl {
public:
    Ref<HeroActor> heroActor;

    // --- These answer none, or false, for a sound that it does not have.
    Ref<SoundSource> PlaySoundOneShotAt(std::string_view soundName, Vec3 place);
    bool PlaySoundAt(std::string_view soundName, Vec3 place);
    Ref<SoundSource> PlaySoundOneShotAtSoundManagerWithMaxVolume(std::string_view soundName); // the copy

    void HitSound(Vec3 place, const SkillSpec& skill, bool isCriticalHit);
    void PlaySoundForTest(std::string_view clip);

    // --- Called by clips. The sound that an event names is heard where the character is in no level.
    void ActorSound_Down(std::string clip = {});
    void ActorSound_Skill_Casting(std::string clip = {});
    void ActorSound_Skill_Main(std::string clip = {});
    void ActorSound_BlacksmithNPC();

    // --- Clips may call these too, and nothing is heard
    void ActorSound_Walk_LeftFoot_Begin() {}
    void ActorSound_Walk_LeftFoot_End() {}
    void ActorSound_Walk_RightFoot_Begin() {}
    void ActorSound_Walk_RightFoot_End() {}
    void ActorSound_RunR() {}
    void ActorSound_RunL() {}
    void ActorSound_Sit() {}
    void ActorSound_StandUpFromChairR() {}
    void ActorSound_StandUpFromChairL() {}
    void ActorSound_Hit() {}
    void ActorSound_Skill_Prepare() {}
    void ActorSound_Skill_Begin() {}
    void ActorSound_Skill_End() {}

    void OnCreate() override;

private:
    Actor& GetActor() const override;
    void InitSoundSources(const std::vector<Text>& names) override;
    void InitHeroVoiceSoundSources();
    void PlayForEvent(std::string_view soundName, Vec3 place, std::string_view clip);
};

class PropActorSoundControl : public ActorSoundControl {
public:
    Ref<PropActor> propActor;

    // As Init, but at once, from what PropActorSoundPreloader holds.
    void InitForPropActor(const std::vector<Text>& names);
    void PropActorSound_Appearance();

    void OnCreate() override;

private:
    Actor& GetActor() const override;
};

} // namespace inn
