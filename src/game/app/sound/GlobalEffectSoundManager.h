// Sounds that any feature may play, whatever else is heard:
//
//     GlobalEffectSoundManager::PlayResultPopUpSound();
//
// The game loads them while it starts, below the sound root. Until then, and where there is no sound
// root, they are silent.
#pragma once

#include "app/sound/SoundSource.h"

#include <map>
#include <string>
#include <string_view>

namespace inn {

struct EventProcedure;

// Each operation with its sound, in the order in which they load.
#define GLOBAL_SOUNDS(SOUND)                                                                                 \
    SOUND(PlayLevelUpSound, "Inn_levelup_01")                                                                \
    SOUND(PlayRebirthSound, "revival_01")                                                                    \
    SOUND(PlayDungeonVictorySound, "BGM_WinResult")                                                          \
    SOUND(PlayDungeonFailedSound, "BGM_LoseResult")                                                          \
    SOUND(PlayLevelConstruction, "BGM_Build")                                                                \
    SOUND(PlayDungeonEnterSound, "UI_DungeonEnter")                                                          \
    SOUND(PlayCombatReadySound, "CombatReady")                                                               \
    SOUND(PlayBossWarningSound, "Warning")                                                                   \
    SOUND(PlayResultPopUpSound, "ResultPopup")                                                               \
    SOUND(PlayExploreResultPopUpSound, "AdventureResultPopup")                                               \
    SOUND(PlayRecruitingStartSound, "RecruitingStart")                                                       \
    SOUND(PlayRecruitingEndSound, "RecruitingEnd")                                                           \
    SOUND(PlayWorldChangeSound, "ui_btn_change")                                                             \
    SOUND(PlayBlackSmithCommonEnterDirectSound, "BGM_WeaponEnhance_01")                                      \
    SOUND(PlayTrainingRoomEnhanceSound, "BGM_PCEnhance_01")                                                  \
    SOUND(PlayTrainingRoomSkillUpSound, "BGM_PCSkillUp_01")                                                  \
    SOUND(PlayTrainingRoomTranscendSound, "BGM_PCTranscend_01")                                              \
    SOUND(PlayshopLuckybannerSound, "shop_luckybanner")                                                      \
    SOUND(PlayMissSound, "miss")                                                                             \
    SOUND(PlayBlockSound, "block")                                                                           \
    SOUND(PlayImmuneSound, "immune")

class GlobalEffectSoundManager : public Component {
public:
#define AS_OPERATION(operation, sound)                                                                       \
    static void operation() { Play(sound); }
    GLOBAL_SOUNDS(AS_OPERATION)
#undef AS_OPERATION

    // Loads them. From then on each new level of the account is heard.
    void Init(EventProcedure& events);

    void OnCreate() override { instance = this; }

private:
    static inline Ref<GlobalEffectSoundManager> instance; // the running scene's

    static void Play(std::string_view name);

    std::map<std::string, SoundSourceAndVolume, std::less<>> sounds;
};

} // namespace inn
