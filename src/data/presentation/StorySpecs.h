// Dialogues of the stages, the pictures before the title, and what opens in the course of the story.
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

namespace inn {

NAMED_ENUM(StoryEntryPoint, Beginning, Ending, BeforeBoss);

NAMED_ENUM(ContentLockType, HonorScenarioDungeon, GuildRaid);

// One line of a stage's dialogue.
struct StoryScriptSpec {
    Text StageUniqueName;
    StoryEntryPoint EntryPoint{};
    int StoryAlign = 0; // the line's place in the dialogue
    Text LeftPortraitName, RightPortraitName;
    bool IsSpeakerOnLeftSide = false;
    bool StandsAtTop = false; // since the line speaks of something further down
    Text HeroNameLangId, ScriptLangId;
};

// One picture of the opening.
struct IntroSceneSpec {
    int UniqueID = 0;
    Text SceneImage;
    int TextOutputType = 0;
    Text SceneText;
    int PrintTimeInS = 0;
};

struct LockedContentSpec {
    inn::ContentLockType ContentLockType{};
    Text StoryScript; // shown when the content opens
};

} // namespace inn
