// Music, the loudness of sounds, and what is heard when something is tapped.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"

#include <string>

namespace inn {

NAMED_ENUM(BGMType, Tavern, ScenarioDungeon, InfiniteDungeon, Exploration, Title, TavernSummer,
           ScenarioHonorDungeon);

NAMED_ENUM(SoundSourceType, BGM, Effect, Environment);

// What a tap on the inn can hit.
NAMED_ENUM(PickingObjectType, HeroActor, LevelFlag, PropActor, PvpInn, UIButton1, UIButton2, Eyecandy1,
           Eyecandy2, Eyecandy3, Eyecandy4, Eyecandy5, Eyecandy6, Eyecandy7, Eyecandy8, Eyecandy9, Eyecandy10,
           Anvil);

// When a hero's voice is heard.
NAMED_ENUM(HeroVoiceType, Skill, Die, Revive, Picking1, Picking2, Picking3, Picking4, Picking5, Picking6,
           Enhance, Transcend, SkillUp, Train);

struct BGMSpec {
    inn::BGMType BGMType{};
    std::string ResourceName;
};

struct SoundSourceSettingSpec {
    std::string UniqueName; // the sound
    float Volume = 0;
    bool Loop = false;
    SoundSourceType Type{};
};

struct LevelPickingSoundSpec {
    std::string LevelName;
    PickingObjectType Type{};
    std::string SoundName;
};

// What a hero says in one language. A voice has a row for each.
struct HeroVoiceSpec {
    std::string UniqueName;
    LanguageType Language{};
    std::string Skill, Die, Revive;
    std::string Picking1, Picking2, Picking3, Picking4, Picking5, Picking6;
    std::string Enhance, Transcend, SkillUp, Train;
};

} // namespace inn
