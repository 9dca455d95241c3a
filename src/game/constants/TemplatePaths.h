// Where templates lie below the content folder.
#pragma once

#include <string_view>

namespace inn::ClientConstants {

// Parts of the scene
constexpr std::string_view PrefabLocationPvpCameraBase = "System/PvpCameraBase";
constexpr std::string_view PrefabLocationPvpAudioListnerBase = "System/PvpAudioListnerBase";

// Windows and their parts
constexpr std::string_view PrefabLocationBossLifeMeter = "UI2/Dungeon/BossLifeMeter";
// The event's name occurs twice, first as the folder and then as the template in it. A path for
// another event has to change both parts. The constant also lacks the usual PrefabLocation at the
// front, so a search for that word passes over this one and the next.
constexpr std::string_view EventDungoneButtonGuerrilla = "UI2/EventDungeonButtons/Guerrilla/Guerrilla";
constexpr std::string_view EventDungoneButtonSummer = "UI2/EventDungeonButtons/Summer/Summer";

// What stands above heads
constexpr std::string_view PrefabLocationHeadEventHPGaugeFriend = "UI2/HeadEvent/HPGaugeFriend";
constexpr std::string_view PrefabLocationHeadEventHPGaugeEnemy = "UI2/HeadEvent/HPGaugeEnemy";
constexpr std::string_view PrefabLocationHeadEventSpeechBubble = "UI2/HeadEvent/SpeechBubble";
constexpr std::string_view PrefabLocationHeadEventPeddler = "UI2/HeadEvent/PeddlerIndicator";
constexpr std::string_view PrefabLocationHeadEventPeddlerComplete = "UI2/HeadEvent/PeddlerCompleteIndicator";
constexpr std::string_view PrefabLocationHeadEventPeddlerOhtres = "UI2/HeadEvent/PeddlerOthersIndicator";
constexpr std::string_view PrefabLocationHeadEventHarvestMaintenanceExpense =
    "UI2/HeadEvent/HarvestMaintenanceExpenseIndicator";
constexpr std::string_view PrefabLocationHeadEventEvolutionCompleted =
    "UI2/HeadEvent/EvolutionCompletedIndicator";
// The last word varies within this group: many paths end in Indicator, this one in HeadEvent, and
// the gauges and the speech bubble in neither. The path cannot be built from the event's name and
// one fixed ending.
constexpr std::string_view PrefabLocationHeadEventSimpleStringEffect =
    "UI2/HeadEvent/SimpleStringEffectHeadEvent";
constexpr std::string_view PrefabLocationHeadEventMercenaryTrade = "UI2/HeadEvent/MercenaryTradeIndicator";
constexpr std::string_view PrefabLocationHeadEventBoostCooking = "UI2/HeadEvent/BoostCookingIndicator";
constexpr std::string_view PrefabLocationHeadEventBoostModifyingItem =
    "UI2/HeadEvent/BoostModifyingItemIndicator";
constexpr std::string_view PrefabLocationHeadEventBoostAlchemy = "UI2/HeadEvent/BoostAlchemyIndicator";
constexpr std::string_view PrefabLocationHeadEventBoostFloorReinforce =
    "UI2/HeadEvent/BoostFloorReinforceIndicator";
constexpr std::string_view PrefabLocationHeadEventHonorArenaWinner =
    "UI2/HeadEvent/HonorArenaWinnerIndicator";
constexpr std::string_view PrefabLocationHeadEventHonorArenaEmptyWinner =
    "UI2/HeadEvent/HonorArenaEmptyWinnerIndicator";
constexpr std::string_view PrefabLocationHeadEventEventQuest = "UI2/HeadEvent/EventQuestIndicator";

// Numbers and words that fly up in a fight
constexpr std::string_view PrefabLocationDamageText = "UI2/DamageText";
constexpr std::string_view PrefabLocationDamageNum = "UI2/DamageNum";

// Folders, and what is added to a name
constexpr std::string_view CharacterActorPrefabLocation = "Character/";
constexpr std::string_view CharacterPrefabSetName = "Set";
constexpr std::string_view LevelActorPrefabLocation = "Level/";
// This suffix brings its own underscore, while the ones for characters and props are a bare Set.
// Joined as folder, name and suffix, PvPMap_01 gives Level/PvPMap_01_Set, but Box_01 with the prop
// pieces gives Prop/Box_01Set. Exchanging the suffixes would give paths to other templates.
constexpr std::string_view LevelPrefabSetSuffix = "_Set";
// The folder ends in its slash, so the name follows at once. Joining with a further slash would
// double it.
constexpr std::string_view PropModelLoadPath = "Prop/";
constexpr std::string_view PropModelSetSuffix = "Set";

// --- Nothing here needs those below: to change one changes nothing.

// Parts of the scene
constexpr std::string_view PrefabLocationRoutineHost = "System/RoutineHost";
constexpr std::string_view PrefabLocationTimeScaler = "System/TimeScaleController";
constexpr std::string_view PrefabLocationInGameTimeEventManager = "System/InGameTimeEventManager";
constexpr std::string_view PrefabLocationRealTimeEventManager = "System/RealTimeEventManager";
constexpr std::string_view PrefabLocationLevelActorManager = "System/LevelActorManager";
constexpr std::string_view PrefabLocationDungeonManager = "System/DungeonManager";
constexpr std::string_view PrefabLocationFusionManager = "System/FusionManager";
constexpr std::string_view PrefabLocationGenuineFusionManager = "System/GenuineFusionManager";
constexpr std::string_view PrefabLocationHeroSpawnManager = "System/HeroSpawnManager";
constexpr std::string_view PrefabLocationInnCitizenCountManager = "System/InnCitizenCountManager";
constexpr std::string_view PrefabLocationMainCameraMoveControl = "System/MainCameraMoveControl";
constexpr std::string_view PrefabLocationCameraShakingManager = "System/CameraShakingManager";

// Windows and their parts
constexpr std::string_view PrefabLocationSkillNameText = "UI2/SkillNameText";
constexpr std::string_view PrefabLocationWinGachaUnhiredInfo = "UI2/Window/Gacha/WinGachaUnhiredInfo";
constexpr std::string_view PrefabLocationWinGachaRandomHireButton =
    "UI2/Window/Gacha/WinGachaRandomHireButton";
constexpr std::string_view PrefabLocationWinGachaRandomAdvanceButton =
    "UI2/Window/Gacha/WinGachaRandomAdvanceButton";
constexpr std::string_view PrefabLocationWinGachaRandomAdvanceRepeat10Button =
    "UI2/Window/Gacha/WinGachaRandomAdvanceRepeat10Button";
constexpr std::string_view PrefabLocationWinGachaTargetAdvanceButton =
    "UI2/Window/Gacha/WinGachaTargetAdvanceButton";
// This path ends in Ui, while the lobby and the skill card below end in UI, although all three
// constants end in Ui. Where paths are compared by case the difference counts, so copy the value
// and not the constant's spelling.
constexpr std::string_view PrefabLocationSpeechScriptUi = "UI2/SpeechScriptUi";
constexpr std::string_view PrefabLocationInfiniteDungeonLobbyUi = "UI2/Dungeon/InfiniteDungeonLobbyUI";
constexpr std::string_view PrefabLocationSkillCardUi = "UI2/SkillChain/SkillCardUI";
constexpr std::string_view PrefabLocationPvpExpectedRewardColItem =
    "UI2/Window/H07.WinPvpExpectedRewardColItem";
// The part before the dot belongs to the template's name and is not followed by a file ending.
// std::filesystem::path would see S01 as the stem and .EnhanceInfoBox as the extension, so
// replace_extension would cut off the real name.
constexpr std::string_view PrefabLocationEnhanceInfoBox = "UI2/Window/S01.EnhanceInfoBox";
// The variant with a star has its own number as well as its own ending: S01 becomes S02 here, and
// S03 becomes S04 for the result box. Adding WithStar to the plain path is not enough.
constexpr std::string_view PrefabLocationEnhanceInfoBoxWithStar = "UI2/Window/S02.EnhanceInfoBoxWithStar";
constexpr std::string_view PrefabLocationEnhanceResultBox = "UI2/Window/S03.EnhanceResultBox";
constexpr std::string_view PrefabLocationEnhanceResultBoxWithStar = "UI2/Window/S04.EnhanceResultBoxWithStar";
constexpr std::string_view PrefabLocationInfiniteDungeonPlayingUICBEffectLabel =
    "UI2/Window/B08.CBEffectLine";

// What stands above heads
constexpr std::string_view PrefabLocationHeadEventCombatCondition = "UI2/HeadEvent/CombatCondition";
constexpr std::string_view PrefabLocationHeadEventEmergencyCommission =
    "UI2/HeadEvent/EmergencyCommissionIndicator";
constexpr std::string_view PrefabLocationHeadEventPalaceCommission =
    "UI2/HeadEvent/PalaceCommissionIndicator";

// Numbers and words that fly up in a fight
constexpr std::string_view PrefabLocationDamageNumNormal = "WhiteNumUI";
constexpr std::string_view PrefabLocationDamageNumNormalMonster = "RedNumUI";
constexpr std::string_view PrefabLocationDamageNumCriticalMonster = "CriticalNumUI";
constexpr std::string_view PrefabLocationDamageNumCriticalFriend = "WhiteCriticalNumUI";
constexpr std::string_view PrefabLocationDamageNumRecover = "BlueNumUI";
// Drain and recover have the same value, BlueNumUI. A change to that template alters both, and
// giving drain its own look takes a new string here.
constexpr std::string_view PrefabLocationDamageNumDrain = "BlueNumUI";
constexpr std::string_view PrefabLocationDamageTextMiss = "MissNumUI";
constexpr std::string_view PrefabLocationDamageTextBlock = "BlockNumUI";

// Folders, and what is added to a name
constexpr std::string_view EffectResourcesDirectoryName = "Effects/";
constexpr std::string_view EffectAnimatorResourcesDirectoryName = "Animator/";
// Like the prop suffix, this has no underscore: a name such as Abc becomes AbcSet.
constexpr std::string_view EffectAnimatorSetSuffix = "Set";
constexpr std::string_view SoundPrefabDirectoryName = "Sound/";
// The value holds the one folder and does not start with Sound/. If it is to lie under another
// folder, that folder has to be joined in front.
constexpr std::string_view AudioBGMTitleLocation = "BGMs/";

} // namespace inn::ClientConstants
