// Makes the managers of this folder's tables.
#include "data/presentation/AssetSpecManagers.h"
#include "data/presentation/MenuSpecManagers.h"
#include "data/presentation/SoundSpecManagers.h"
#include "data/presentation/SpeechSpecManager.h"
#include "data/presentation/StorySpecManagers.h"
#include "data/tables/SpecMaking.h"

namespace inn {

// The constructor of each manager listed here takes a single table.
MAKE_SPECS(AtlasAssetSpecManager);
MAKE_SPECS(TextureSpecManager);

MAKE_SPECS(MenuCategorySpecManager);
MAKE_SPECS(MenuItemSpecManager);
MAKE_SPECS(NoticeSpecManager);

MAKE_SPECS(BGMSpecManager);
MAKE_SPECS(HeroVoiceSpecManager);
MAKE_SPECS(LevelPickingSoundSpecManager);
MAKE_SPECS(SoundSourceSettingSpecManager);

// Its constructor also gathers the Speeches of each row, so the manager can be asked as soon as it
// is made, with no further call.
MAKE_SPECS(SpeechSpecManager);

MAKE_SPECS(IntroSceneSpecManager);
MAKE_SPECS(LockedContentSpecManager);
MAKE_SPECS(StoryScriptSpecManager);

} // namespace inn
