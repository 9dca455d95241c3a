// Music, the loudness of sounds, and what is heard when something is tapped.
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"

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
    Text ResourceName;
};

struct SoundSourceSettingSpec {
    Text UniqueName; // the sound
    float Volume = 0;
    bool Loop = false;
    SoundSourceType Type{};
};

struct LevelPickingSoundSpec {
    Text LevelName;
    PickingObjectType Type{};
    Text SoundName;
};

// What a hero says in one language. A voice has a row for each.
struct HeroVoiceSpec {
    Text UniqueName;
    LanguageType Language{};
    Text Skill, Die, Revive;
    Text Picking1, Picking2, Picking3, Picking4, Picking5, Picking6;
    Text Enhance, Transcend, SkillUp, Train;
};

} // namespace inn
