/*
 * Builds the sound sources that an actor's tables name, keeps them by name in SoundsMap and plays
 * them when game code or an animation clip asks. Init or InitForPropActor fills the map first;
 * InitializeForLevel then hands it to the volume control of the actor's level, and
 * finalizeForLevel takes it back. Playing goes through Find, so a name that was not loaded is
 * silent rather than an error. Characters add voice and skill sounds to those of their row, while
 * props draw on clips that were loaded beforehand.
 */
#include "world/actors/sound/ActorSoundControl.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/sound/EffectSoundManager.h"
#include "app/sound/SoundControl.h"
#include "data/SpecManagers.h"
#include "data/presentation/SoundSpecManagers.h"
#include "data/skills/SkillSpecs.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/world/ActorSpecs.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/actors/sound/PropActorSoundPreloader.h"
#include "world/levels/LevelData.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"
#include "world/sound/LevelActorSoundVolumeControl.h"

namespace inn {

BINDABLE(ActorSoundControl, Component);
// The handlers are listed by name so that clips can call them. The empty ones belong here as well,
// since clips may call those too.
BINDABLE(HeroActorSoundControl, ActorSoundControl, ActorSound_Down, ActorSound_Skill_Casting,
         ActorSound_Skill_Main, ActorSound_BlacksmithNPC, ActorSound_Walk_LeftFoot_Begin,
         ActorSound_Walk_LeftFoot_End, ActorSound_Walk_RightFoot_Begin, ActorSound_Walk_RightFoot_End,
         ActorSound_RunR, ActorSound_RunL, ActorSound_Sit, ActorSound_StandUpFromChairR,
         ActorSound_StandUpFromChairL, ActorSound_Hit, ActorSound_Skill_Prepare, ActorSound_Skill_Begin,
         ActorSound_Skill_End);
BINDABLE(PropActorSoundControl, ActorSoundControl);

namespace {

Ref<LevelActor> LevelOf(const Actor& actor) {
    return actor.ContainingLevel ? actor.ContainingLevel->LvRendering : nullptr;
}

// Null both for an actor in no level and for a level without a volume control; the callers then do
// nothing.
LevelActorSoundVolumeControl* VolumeOf(const Actor& actor) {
    const Ref<LevelActor> level = LevelOf(actor);
    return level ? level->soundControl.get() : nullptr;
}

} // namespace

// --- Loading

void ActorSoundControl::Prepare() {
    // Starting from an empty map matters because InitSoundSources skips names that it already
    // holds.
    SoundsMap.clear();
    SoundEffectObject = Object::Make("EffectSound", GetActor().Owner());
}

void ActorSoundControl::Init(const std::vector<Text>& names) {
    Prepare();
    // Without a SoundControl the map stays empty, and every later Find answers null.
    if (SceneObjects().SoundControl)
        InitSoundSources(names);
}

// A name that occurs twice gets one source, and one whose source cannot be made is left out of the
// map.
void ActorSoundControl::InitSoundSources(const std::vector<Text>& names) {
    for (const Text& name : names)
        if (!HasSoundSource(name))
            if (const auto made = EffectSoundManager::InitEffectSoundSource(*SoundEffectObject, name))
                AddSoundSource(*made, name);
}

void ActorSoundControl::AddSoundSource(SoundSource& sound, std::string_view soundName) {
    // The volume is stored as it is at this moment, apart from the source, so set it before
    // adding. A name that is already there gets the new source.
    SoundsMap.insert_or_assign(std::string(soundName), SoundSourceAndVolume{sound, sound.Volume});
}

// Lets go of the clips but keeps the entries, so HasSoundSource still answers true. To load again,
// go through Prepare, which empties the map.
void ActorSoundControl::UnloadSoundSources() {
    for (const auto& [name, entry] : SoundsMap)
        if (entry.sound)
            entry.sound->Clip.reset();
}

// The map compares with std::less<>, so the lookup needs no temporary std::string.
Ref<SoundSource> ActorSoundControl::Find(std::string_view soundName) const {
    const auto found = SoundsMap.find(soundName);
    return found == SoundsMap.end() ? nullptr : found->second.sound;
}

// --- Levels

void ActorSoundControl::InitializeForLevel() {
    if (LevelActorSoundVolumeControl* const level = VolumeOf(GetActor()))
        level->AddSoundsInLevel(SoundsMap);
}

// Call this while ContainingLevel is still set: the level is found through it, and without one
// nothing is removed.
void ActorSoundControl::finalizeForLevel() {
    if (LevelActorSoundVolumeControl* const level = VolumeOf(GetActor()))
        level->RemoveSoundsInLevel(SoundsMap);
}

// --- Characters

void HeroActorSoundControl::OnCreate() { heroActor = Owner().Get<HeroActor>(); }

// Relies on OnCreate having found the HeroActor on the same object.
Actor& HeroActorSoundControl::GetActor() const { return *heroActor; }

// Needs HeroData, for the voice and the skills, before Init is called. The calls name the base
// class because a plain one would come back to this override and never end.
void HeroActorSoundControl::InitSoundSources(const std::vector<Text>& names) {
    ActorSoundControl::InitSoundSources(names);
    InitHeroVoiceSoundSources();
    std::vector<Text> ofSkills;
    for (const SkillSpec* const skill : heroActor->HeroData->HeroSkill.ActiveSkills())
        if (skill)
            ofSkills.insert(ofSkills.end(), {skill->SoundSkillCasting, skill->SoundSkillMain,
                                             skill->SoundCriticalHit, skill->SoundHit});
    ActorSoundControl::InitSoundSources(ofSkills);
}

void HeroActorSoundControl::InitHeroVoiceSoundSources() {
    const HeroVoiceSpecManager& voices = *Specs().HeroVoiceSpecManager;
    // A hero whose voice row is not found simply gets no voice sounds.
    if (const HeroVoiceSpec* const voice = voices.GetVoiceSpec(heroActor->HeroData->HeroSpec->HeroVoiceSpec))
        ActorSoundControl::InitSoundSources(voices.GetVoiceSounceSourceNamesList(*voice));
}

Ref<SoundSource> HeroActorSoundControl::PlaySoundOneShotAt(std::string_view soundName, Vec3 place) {
    const Ref<SoundSource> sound = Find(soundName);
    if (sound)
        sound->PlayMusicOneShotAt(place);
    return sound;
}

bool HeroActorSoundControl::PlaySoundAt(std::string_view soundName, Vec3 place) {
    const Ref<SoundSource> sound = Find(soundName);
    if (sound)
        sound->PlayMusicAt(place);
    return static_cast<bool>(sound);
}

Ref<SoundSource>
HeroActorSoundControl::PlaySoundOneShotAtSoundManagerWithMaxVolume(std::string_view soundName) {
    const Ref<SoundSource> sound = Find(soundName);
    // Sounds under the SoundControl's object at volume 1, so neither the hero's place nor the
    // volume kept in SoundsMap matters. HeroVoiceSoundControl holds on to the result to know when
    // the voice has ended.
    return sound ? sound->PlayMusicOneShotUnderWithVolume(SceneObjects().SoundControl->Owner(), 1) : nullptr;
}

void HeroActorSoundControl::HitSound(Vec3 place, const SkillSpec& skill, bool isCriticalHit) {
    if (heroActor->IsContainingLevelVisible())
        PlaySoundOneShotAt(isCriticalHit ? skill.SoundCriticalHit : skill.SoundHit, place);
}

// Needs no SoundsMap: the clip is loaded by its own name, which lets a character outside any level
// be heard.
void HeroActorSoundControl::PlaySoundForTest(std::string_view clip) {
    if (clip.empty())
        return;
    if (const auto source =
            EffectSoundManager::InitEffectSoundSource(Owner(), Files().Load<SoundClip>(clip))) {
        source->PlayMusicOneShotAt(Owner().Position());
        // This source was made for the one call and is not in SoundsMap, so it is removed here.
        source->Owner().Destroy();
    }
}

// There are three cases: in no level the event's own clip plays, in a visible level the table's
// sound, and in a level that is not visible nothing.
void HeroActorSoundControl::PlayForEvent(std::string_view soundName, Vec3 place, std::string_view clip) {
    if (!heroActor->ContainingLevel)
        PlaySoundForTest(clip);
    else if (heroActor->IsContainingLevelVisible())
        PlaySoundOneShotAt(soundName, place);
}

void HeroActorSoundControl::ActorSound_Down(std::string clip) {
    PlayForEvent(heroActor->HeroActorSpec->DownSound, Owner().Position(), clip);
}

void HeroActorSoundControl::ActorSound_Skill_Casting(std::string clip) {
    const SkillSpec* const skill = heroActor->CurrentSkillSpec;
    // With no current skill the name is empty, but outside a level the clip still plays.
    PlayForEvent(skill ? skill->SoundSkillCasting : Text(), Owner().Position(), clip);
}

// At the listener's ear, however far away the character is.
void HeroActorSoundControl::ActorSound_Skill_Main(std::string clip) {
    // The SoundControl is checked first because its position is used below. Before the game has
    // started, the event's clip is played instead.
    if (!SceneObjects().SoundControl || !Game().IsGameStarted)
        return PlaySoundForTest(clip);
    const SkillSpec* const skill = heroActor->CurrentSkillSpec;
    PlayForEvent(skill ? skill->SoundSkillMain : Text(), SceneObjects().SoundControl->Owner().Position(),
                 clip);
}

void HeroActorSoundControl::ActorSound_BlacksmithNPC() {
    // The sound is the level's, not one from SoundsMap, so it needs no loading here but is silent
    // without a level.
    if (const Ref<LevelActor> level = LevelOf(*heroActor))
        level->PlayPickingSoundAt(PickingObjectType::Eyecandy4, Owner().Position());
}

// --- Props

void PropActorSoundControl::OnCreate() { propActor = Owner().Get<PropActor>(); }

Actor& PropActorSoundControl::GetActor() const { return *propActor; }

// Does not go through InitSoundSources: the clips come from the preloader, so there is no wait,
// but its Preload should have finished first.
void PropActorSoundControl::InitForPropActor(const std::vector<Text>& names) {
    Prepare();
    // Checked after Prepare, so even without a SoundControl the sounds of an earlier use are gone.
    if (!SceneObjects().SoundControl)
        return;
    for (const Text& name : names) {
        if (SpecItemStringNullChecker::isNone(name) || HasSoundSource(name))
            continue;
        // Null for a name that the preloader does not hold; the source is checked before it is
        // added.
        const auto clip = Game().PropActorSoundPreloader->GetAudioClip(name);
        if (const auto source = EffectSoundManager::GetEffectSoundSource(*SoundEffectObject, clip, name))
            AddSoundSource(*source, name);
    }
}

void PropActorSoundControl::PropActorSound_Appearance() {
    const std::vector<Text>& names = propActor->PropActorSpec->SoundNames;
    // The first name of the row is the appearance sound: of {a, b} only a plays. An empty list, or
    // a first name without a source, is silent.
    if (const Ref<SoundSource> sound = names.empty() ? nullptr : Find(names.front()))
        sound->PlayMusicAt(propActor->Position());
}

} // namespace inn
