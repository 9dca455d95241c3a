// Sizes, chances, times and limits. Lengths are units of the world, times seconds, unless a name says
// otherwise.
#pragma once

#include "engine/core/Math.h"
#include "foundation/Names.h"

#include <limits>

namespace inn::ClientConstants {

// Places and distances
constexpr Vec3 InnLevelCenterOffset{0, 3.75f, 0};
constexpr Vec3 InvalidPosition{0, 0, 0};
constexpr Vec3 CameraInvisiblePosition{0, -100, 0};
constexpr float InnLevelHeight = 7.5f;
constexpr float InnBottomDecoLevelHeight = 7.2f;
constexpr float DungeonLevelHeight = 8;
constexpr float ModuleDgnZDistance = 36;
constexpr float WallPosXMin = -6;
constexpr float WallPosXMax = 6;
constexpr float WallPosZMin = 1;
constexpr float WallPosZMax = 11;

// The interface
constexpr Vec3 InnNotiGridAnchorPos{520, 1161, 0};
constexpr int ScreenTargetWidth = 720;
constexpr int PickingRewardIconBaseDepthOnTexture = 1000;
constexpr float InnEventFocusAlphaMaxIncreasing = 0.1f;
constexpr float InnEventFocusAlphaMinRatio = 0.2f;
constexpr int PressingButtonSensitivity = 10;

// Chances in percent
constexpr int DropPropPercentOnPicking = 10;
constexpr int DropPropPercentOnPickingGold = 5;
constexpr int DropPropPercentOnPickingGem = 50;

// Times of fights and dungeons
constexpr float GuildRaidHeroShiftCoolTime = 7;
constexpr float InfiniteHeroShiftCoolTime = 30;
constexpr float SkillInputTime = 0.3f;

// Times of the inn
constexpr float InnTrashDuration = 10;
constexpr float InnEventFocusTweenTimeMinInSeconds = 0.1f;
constexpr float InnEventFocusTweenTimeDecreasing = 0.1f;

// Times of the interface
constexpr float QuorvGamesCIShownSecondsForNA = 2;
constexpr float LongPressMinTimeInSec = 0.3f;

// Times on the calendar
constexpr int MailBoxUpdateIntervalMinutes = 5;

// How often or how many
constexpr int HeadEventMaxCountInALevel = 5;
constexpr int StageCountInDungeon = 45;
constexpr int MaxGuildLogoBackgroundCount = 5;
constexpr int MaxGuildLogoForegroundCount = 10;
constexpr int MaxChatMessageHolderCount = 50;

// Limits and prices
constexpr int BattlePowerSimplifyLimit = 1000000;
constexpr int BattlePowerSimplifyUnit = 1000;

// Numbers that stand for something
constexpr int InvalidEventIndex = -1;
constexpr int DoorLeftIndex = 0;
constexpr int DoorRightIndex = 1;
constexpr int IntroStageIndex = 1001;
constexpr int FirstStageIndex = 1;

// --- Nothing here needs those below: to change one changes nothing.

// Places and distances
constexpr float DungeonFrameHeight = 0.5f;
constexpr float MinimumDistanceOfNewTargetPosition = 2;
constexpr float WalkTargetPositionDistanceError = 0.01f;
constexpr float RunTargetPositionDistanceError = 0.04f;
constexpr float DistanceSectionProgressPoint = 180;
constexpr float HitEffectBasePositionHeightOffset = 1.47f;
constexpr float UserSwordRainBaseHeightInDungeon = 5;
constexpr float UserSwordRainBaseHeightInPvP = 10;
constexpr float StandUpFromDungeonPortalDistancePerSecDefault = 5;
constexpr float FlyingFromPortalDistancePerSecDefault = 8;

// Cameras and angles
constexpr float MainCameraFov = 46.1f;
constexpr float FrontAngleY = 180;
constexpr float InvalidCamerPositionY = std::numeric_limits<float>::infinity();

// The interface
constexpr Vec3 UICameraInvisiblePosition{0, -10000, 0};
constexpr Vec3 UserSKillManagerAnchorPos{0, 0, 0};
constexpr int ScreenTargetHeight = 1280;
constexpr int UIMagnificationValue = 640;
constexpr int NotiIntervalX = 150;
constexpr int NumIconsInASingleInventoryRow = 6;
constexpr float InnEventFocusAlphaMaxBegin = 0.5f;

// Chances, 0 to 1
constexpr float StayChance = 0.25f;
constexpr float IdleChance = 0.02f;
constexpr float StandUpFromChairChance = 0.02f;
constexpr float walkChanceOnBattle = 0;
constexpr float NoblesseAppearanceChance = 0.03f;
constexpr float FlyingFromPortalChance = 0.1f;
constexpr float WaitingRatioToAutoEarning = 0.1f;

// Chances in percent
constexpr int DropPropPercentOnWalking = 10;
constexpr int DropPropPercentOnDrinking = 30;
constexpr int WorkBoostablePercentage = 10;

// Times of fights and dungeons
constexpr float RespawnTime = 3;
constexpr float DungeonRecallTime = 3;
constexpr float RelayTargetTransitionTimeInS = 0.3f;
constexpr float MaxWaitTimeForBattle = 10;
constexpr float HelpItemCoolTime = 30;
constexpr float ReadySkillColorDelta = 0.02f;
constexpr float RestoreDeathColorDelay = 2.8f;
constexpr float CameraTweenTimeForInfiniteDungeonFocusingToNextStage = 0.5f;

// Times of the inn
constexpr float WorkBoostCheckPeriod = 2;
constexpr float WorkBoostEventDuration = 30;
constexpr float BoostAnimSpeed = 10;
constexpr float FusionSubjectTimeLimit = 4;
constexpr float FusionSubjectTimeLimitForTheLastOne = 2;
constexpr float FusionHideWaitTimeBase = 2;
constexpr float FusionInitWaitTimeBaseLong = 1;
constexpr float FusionInitWaitTimeBaseShort = 0.3f;
constexpr float FusionSubjectColorTimeLimit = 2;
constexpr float InnEventFocusTweenTimeMaxInSeconds = 0.5f;

// Times of the interface
constexpr float PartySelectionIconTweenTime = 0.15f;
constexpr float WinPopUp2C1TimeN = 1;
constexpr float AutoRewardPopUpSeconds = 2;

// Times on the calendar
constexpr int StaminaSyncDiffCorrectionSeconds = 2;
constexpr int TimeEventMaxDays = 15;
constexpr int WorkDurationLimitInDays = 7;
constexpr int CashShopLimitMonth = 1;

// How often or how many
constexpr int WanderingStayTickCount = 100;
constexpr int AttackStayTickCount = 30;
constexpr int FingerWakeUpCount = 10;
constexpr int NoblesseClickCount = 10;
constexpr int CitizenCountMaxAtInit = 4;
constexpr int NotiMax = 5;
constexpr int SkillOverlapMax = 2;
constexpr int BPCMax = 5;
constexpr int StageCountsInANormalDungeon = 10;
constexpr int BlacksmithMaterialEventMaxCount = 10;

// Limits and prices
constexpr int MonsterMaxLevel = 500;
constexpr int MinDamage = 1;
constexpr int PlayerAgeMin = 5;
constexpr int PlayerAgeMax = 120;
constexpr int ClearDungeonByForceGemCost = 1;

// Numbers that stand for something
constexpr int InvalidInternalID = 0;
constexpr int InvalidPinIndex = 0;
constexpr int MaxPinIndex = 3;
constexpr int WeaponLeftIndex = 0;
constexpr int WeaponRightIndex = 1;
constexpr int UserSkillPosition_Potion = 5;
constexpr int TranscendenceMainQuestIndex = 22;
constexpr int CollectItemEventNoticeUniqueIndex = 7;
constexpr int GrowthPackageNoticeUniqueIndex = 4;

} // namespace inn::ClientConstants
