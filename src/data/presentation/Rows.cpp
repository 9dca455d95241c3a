// Describes the rows of this folder's tables.
#include "data/presentation/AssetSpecs.h"
#include "data/presentation/MenuSpecs.h"
#include "data/presentation/SoundSpecs.h"
#include "data/presentation/SpeechSpec.h"
#include "data/presentation/StorySpecs.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::AtlasAssetSpec);
DESCRIBE(inn::TextureSpec);
// Described like the others, though none of this folder's managers loads it.
DESCRIBE(inn::MaterialSpec);

DESCRIBE(inn::BGMSpec);
DESCRIBE(inn::SoundSourceSettingSpec);
DESCRIBE(inn::LevelPickingSoundSpec);
DESCRIBE(inn::HeroVoiceSpec);

// Only SpeechColumns comes from the table; the SpeechSpecManager constructor fills Speeches from
// Speech1 to Speech10 afterwards.
DESCRIBE_JOINED(inn::SpeechSpec, inn::SpeechColumns);

DESCRIBE(inn::StoryScriptSpec);
DESCRIBE(inn::IntroSceneSpec);
DESCRIBE(inn::LockedContentSpec);

DESCRIBE(inn::MenuCategorySpec);
DESCRIBE(inn::MenuItemSpec);
DESCRIBE(inn::NoticeSpec);
