// Dialogues of the stages, the pictures before the title, and what opens in the course of the story.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <string>

namespace inn {

NAMED_ENUM(StoryEntryPoint, Beginning, Ending, BeforeBoss);

NAMED_ENUM(ContentLockType, HonorScenarioDungeon, GuildRaid);

// One line of a stage's dialogue.
struct StoryScriptSpec {
    std::string StageUniqueName;
    StoryEntryPoint EntryPoint{};
    int StoryAlign = 0; // the line's place in the dialogue
    std::string LeftPortraitName, RightPortraitName;
    bool IsSpeakerOnLeftSide = false;
    std::string HeroNameLangId, ScriptLangId;
};

// One picture of the opening.
struct IntroSceneSpec {
    int UniqueID = 0;
    std::string SceneImage;
    int TextOutputType = 0;
    std::string SceneText;
    int PrintTimeInS = 0;
};

struct LockedContentSpec {
    inn::ContentLockType ContentLockType{};
    std::string StoryScript; // shown when the content opens
};

} // namespace inn
