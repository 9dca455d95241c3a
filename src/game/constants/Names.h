// Names of tactics, clips, effects, sprites, props and levels.
#pragma once

#include <array>
#include <string_view>

namespace inn::ClientConstants {

// Tactics
constexpr std::string_view Tactics_EvolutionHeroEntering = "EvolutionHeroEntering";
// The string is matched letter by letter, so a constant can be renamed freely while its value has
// to stay in step with whatever carries that name. Comparing two string views compares their
// characters, not the constants they came from.
constexpr std::string_view Tactics_InnLeaving = "InnLeaving";
constexpr std::string_view Tactics_InnLeavingRun = "InnLeavingRun";
// The side is part of the string. Picking a side means picking one constant of this pair, not
// adding a word to a common name.
constexpr std::string_view Tactics_NewlyActivatedHeroFromRight = "NewlyActivatedHeroFromRight";
constexpr std::string_view Tactics_NewlyActivatedHeroFromLeft = "NewlyActivatedHeroFromLeft";
// GenuineFusionLeft ends with the whole of FusionLeft, which is a separate tactic further down. A
// test by ending or by substring would take one for the other, so compare the full string.
constexpr std::string_view Tactics_GenuineFusionLeft = "GenuineFusionLeft";
constexpr std::string_view Tactics_GenuineFusionRight = "GenuineFusionRight";
constexpr std::string_view Tactics_BedroomUser = "BedroomUser";
// Leaving the bedroom shares its value with Tactics_InnLeaving. The two compare equal, so a map
// keyed by the string holds one entry for both, and changing what InnLeaving stands for is felt
// through both constants.
constexpr std::string_view Tactics_BedroomLeaving = "InnLeaving";
constexpr std::string_view Tactics_Labor_Restaurant = "Labor_Restaurant";
constexpr std::string_view Tactics_Labor_Blacksmith = "Labor_Blacksmith";
constexpr std::string_view Tactics_Labor_EnhancingLevel = "Labor_EnhancingLevel";
// The three labors above have values that repeat the constant's last word, but this one ends in
// AlchemyRoom. Joining "Labor_" and "Alchemy" would give a different string, so use the constant.
constexpr std::string_view Tactics_Laber_Alchemy = "Labor_AlchemyRoom";
constexpr std::string_view Tactics_InnSpawn = "InnSpawnMonster";
constexpr std::string_view Tactics_DestroySelf = "DestroySelf";

// Clips
constexpr std::array<std::string_view, 55> CharacterAnimationNames{
    "Attack_01",       "Attack_02",        "BStand_01",         "DownEnd_01",      "DownLoop_01",
    "DownStart_01",    "Hit_01",           "Idle_01",           "Run_01",          "Run_02",
    "SitEnd_01",       "SitLoop_01",       "SitStart_01",       "Stand_01",        "Walk_01",
    "Walk_02",         "Teleport_01",      "TurnL_01",          "TurnR_01",        "SleepLEnd_01",
    "SleepLLoop_01",   "SleepLStart_01",   "SleepREnd_01",      "SleepRLoop_01",   "SleepRStart_01",
    "Drinking_01",     "Skill_01",         "Skill_02",          "Skill_03",        "Skill_04",
    "Skill_05",        "SkillStart_01",    "SkillLoop_01",      "SkillEnd_01",     "SkillStart_02",
    "SkillLoop_02",    "SkillEnd_02",      "SkillStart_03",     "SkillLoop_03",    "SkillEnd_03",
    "BattleCryEnd_01", "BattleCryLoop_01", "BattleCryStart_01", "FusionLoop_01",   "FusionStart_01",
    "MineStart_01",    "MineLoop_01",      "MineEnd_01",        "Stun_01",         "MakingWalk_01",
    "Die_01",          "GetEng_01",        "GiveEng_01",        "Rank1SitLoop_01", "None"};
// The size is written out and has to move with the list. An eighth name with the size left at 7
// does not compile, but taking a name away does, and the last element is then an empty
// string_view. The order matters as well, since PropEventAnimationNames below holds the matching
// event name at the same index: Drop_01 and Drop_01_event are both at index 5.
constexpr std::array<std::string_view, 7> PropAnimationNames{"Loop_01",      "Run_01",  "Start_01", "End_01",
                                                             "BattleCry_01", "Drop_01", "Hit_01"};
// FadeIn and FadeOut are told from the side of the honor flag: changing to honor fades in, going
// back to normal fades out. Both are plain string views, so the compiler would accept them
// swapped.
constexpr std::string_view WorldMapButtonAnimationNameNormalToHonor = "ScenarioWorldMapFlagHonorFadeIn";
constexpr std::string_view WorldMapButtonAnimationNameHonorToNormal = "ScenarioWorldMapFlagHonorFadeOut";
// Begin and Exit share a stem, GuideMsg in this pair and TimeAndCount in the next. If a stem
// changes, change it in both halves, or the opening and closing clips no longer belong together.
constexpr std::string_view EmergencyRequestGuideMsgAnimationName_Begin = "GuideMsgBegin";
constexpr std::string_view EmergencyRequestGuideMsgAnimationName_Exit = "GuideMsgExit";
constexpr std::string_view EmergencyRequestTimeUIAnimationName_Begin = "TimeAndCountBegin";
constexpr std::string_view EmergencyRequestTimeUIAnimationName_Exit = "TimeAndCountExit";
// The leading underscore belongs to the suffix, so the name before it comes without one: Abc
// becomes Abc_Basic_Stand_01. A string_view owns no text, so the joined name has to be kept in a
// std::string for as long as any view of it is used.
constexpr std::string_view LevelBasicStandAnimationNameSuffix = "_Basic_Stand_01";

// Sprites: buttons
constexpr std::string_view ActivatedButtonSpriteName2 = "ui_img_button_divide2";
constexpr std::string_view ActivatedButtonSpriteName = "ui_img_button_divide";
constexpr std::string_view HighlightedButtonSpriteName = "ui_img_button_divideh";
// For the divide buttons, the highlighted state adds a bare h to the activated name and this state
// adds _off.
constexpr std::string_view DeactivatedButtonSpriteName = "ui_img_button_divide_off";
constexpr std::string_view ActivatedSmallButtonSpriteName = "ui_img_button_small_r";
constexpr std::string_view HighlightedSmallButtonSpriteName = "ui_img_button_small_rh";
// The small buttons follow another pattern than the divide ones. Highlighting turns small_r into
// small_rh, but the deactivated state replaces the r by g and adds no _off. Code that builds a
// state by adding an ending would fit one family and fail for the other, so take each state from
// its own constant.
constexpr std::string_view DeactivatedSmallButtonSpriteName = "ui_img_button_small_g";
constexpr std::string_view ConfirmButtonSpriteName = "ui_img_button_ok";
constexpr std::string_view CancelButtonSpriteName = "ui_img_button_cancle";
constexpr std::string_view SpriteName_DescendingButton = "ui_img_button_down";
constexpr std::string_view SpriteName_AscendingButton = "ui_img_button_up";

// Sprites: icons and marks
constexpr std::string_view UI_SpriteName_GemIcon = "jewelicon";
constexpr std::string_view UI_SpriteName_CoinIcon = "coinicon";
constexpr std::string_view UI_SpriteName_MileageIcon = "mileageicon";
constexpr std::string_view UI_SpriteName_Stamina = "staminaicon";
// The value is gp alone, while the gem, coin, mileage, stamina, friendship and mimic coin values
// end in icon. The gem's value also says jewel. These strings cannot be worked out from the names
// of the currencies.
constexpr std::string_view UI_SpriteName_GuildPoint = "gp";
constexpr std::string_view UI_SpriteName_FriendshipPoint = "friendshipicon";
constexpr std::string_view UI_SpriteName_MimicCoinIcon = "mimiccoinicon";
constexpr std::string_view UI_SpriteName_NormalStar = "ui_img_star_01";
// Here _h, with an underscore, sets the honor star apart from the normal one. In the button names
// a bare h marks the highlighted state, so the letter alone does not tell which is meant.
constexpr std::string_view UI_SpriteName_HonorStar = "ui_img_star_01_h";
constexpr std::string_view HeroGachaResultBackIconHonor = "ui_icon_bg_back_01";
constexpr std::string_view UnavailableFormationBackgroundSpriteName = "ui_img_itemslot_gray";
constexpr std::string_view FormationBackgroundSpriteName = "ui_img_itemslot";

// Textures
constexpr std::string_view TextureNameFormat_GuildLogoBG = "ui_guildlogo_bg_{0:00}";
constexpr std::string_view TextureNameFormat_GuildLogoFG = "ui_guildlogo_fg_{0:00}";
// This placeholder has no digit rule, so the argument goes in as it is: kr gives
// ui_countryflag_kr. Upper or lower case is kept, and KR would therefore name another texture.
constexpr std::string_view TextureNameFormat_CountryFlag = "ui_countryflag_{0}";
constexpr std::string_view TextureName_EventShopButtonBanner = "ui_img_shop_eventbox";
// The first entry, int, has three letters and the other fourteen have two, so code must not cut or
// check codes at a length of two. After int and kr the codes run alphabetically; the list as a
// whole is not sorted, and a binary search over it would be wrong. An inserted code shifts the
// index of those behind it, which matters wherever an index is stored.
constexpr std::array<std::string_view, 15> AvailableGuildCountryCodes{
    "int", "kr", "ar", "br", "ca", "cl", "co", "ec", "id", "jp", "ph", "py", "sg", "us", "uy"};

// Props, monsters and levels
constexpr std::string_view TreasureBoxPropName = "Treasurebox_02";
constexpr std::string_view BlacksmithBoxPropName = "Box_01";
constexpr std::string_view BByongHammerPropName = "BByongHammer_01";
constexpr std::string_view ArenaLevelActorName = "PvPMap_01";
// The honor arena takes the level named InfiniteDungeon_01, not one with PvP in its name. Whoever
// changes that level changes the honor arena too.
constexpr std::string_view HonorArenaLevelActorName = "InfiniteDungeon_01";

// Places that windows lead to
constexpr std::string_view LocationCashShop = "cash_shop";
constexpr std::string_view LocationHonorShop = "honor_shop";
constexpr std::string_view LocationAchievement = "achievement";

// --- Nothing here needs those below: to change one changes nothing.

// Tactics
constexpr std::string_view Tactics_UnhiredEntering = "UnhiredEntering";
constexpr std::string_view Tactics_DeliveryManEntering = "DeliveryManEntering";
constexpr std::string_view Tactics_GachaHeroLeaving = "GachaHeroLeaving";
constexpr std::string_view Tactics_CitizenEntering = "CitizenEntering";
// Without the ending ForCollisionTest this is the value of Tactics_NewlyActivatedHeroFromRight. A
// starts_with test for the plain name therefore accepts this one as well; test for equality where
// the two must be kept apart.
constexpr std::string_view Tactics_NewlyActivatedHeroFromRightForCollisionTest =
    "NewlyActivatedHeroFromRightForCollisionTest";
constexpr std::string_view Tactics_NewlyActivatedHeroFromLeftForCollisionTest =
    "NewlyActivatedHeroFromLeftForCollisionTest";
constexpr std::string_view Tactics_FusionLeft = "FusionLeft";
constexpr std::string_view Tactics_FusionRight = "FusionRight";
constexpr std::string_view Tactics_FusionMain = "FusionMain";
// The fusion variant exists for the left side, while the collision test has a name for both sides.
// Replacing Left by Right in this string gives a name that has no constant here.
constexpr std::string_view Tactics_NewlyActivatedHeroFromLeftForFusion =
    "NewlyActivatedHeroFromLeftForFusion";
constexpr std::string_view DoWorkTacticsName = "DoWork";

// Clips
constexpr std::array<std::string_view, 55> CharacterEventAnimationNames{"Attack_01_event",
                                                                        "Attack_02_event",
                                                                        "BStand_01_event",
                                                                        "DownEnd_01_event",
                                                                        "DownLoop_01_event",
                                                                        "DownStart_01_event",
                                                                        "Hit_01_event",
                                                                        "Idle_01_event",
                                                                        "Run_01_event",
                                                                        "Run_02_event",
                                                                        "SitEnd_01_event",
                                                                        "SitLoop_01_event",
                                                                        "SitStart_01_event",
                                                                        "Stand_01_event",
                                                                        "Walk_01_event",
                                                                        "Walk_02_event",
                                                                        "Teleport_01_event",
                                                                        "TurnL_01_event",
                                                                        "TurnR_01_event",
                                                                        "SleepLEnd_01_event",
                                                                        "SleepLLoop_01_event",
                                                                        "SleepLStart_01_event",
                                                                        "SleepREnd_01_event",
                                                                        "SleepRLoop_01_event",
                                                                        "SleepRStart_01_event",
                                                                        "Drinking_01_event",
                                                                        "Skill_01_event",
                                                                        "Skill_02_event",
                                                                        "Skill_03_event",
                                                                        "Skill_04_event",
                                                                        "Skill_05_event",
                                                                        "SkillStart_01_event",
                                                                        "SkillLoop_01_event",
                                                                        "SkillEnd_01_event",
                                                                        "SkillStart_02_event",
                                                                        "SkillLoop_02_event",
                                                                        "SkillEnd_02_event",
                                                                        "SkillStart_03_event",
                                                                        "SkillLoop_03_event",
                                                                        "SkillEnd_03_event",
                                                                        "BattleCryEnd_01_event",
                                                                        "BattleCryLoop_01_event",
                                                                        "BattleCryStart_01_event",
                                                                        "FusionLoop_01_event",
                                                                        "FusionStart_01_event",
                                                                        "MineStart_01_event",
                                                                        "MineLoop_01_event",
                                                                        "MineEnd_01_event",
                                                                        "Stun_01_event",
                                                                        "MakingWalk_01_event",
                                                                        "Die_01_event",
                                                                        "GetEng_01_event",
                                                                        "GiveEng_01_event",
                                                                        "Rank1SitLoop_01_event",
                                                                        "None"};
// The entries stand in the order of PropAnimationNames, so an index found in one table serves for
// the other: index 4 is BattleCry_01 there and BattleCry_01_event here. Inserting a name in one
// table and adjusting just its size still compiles, but every later pair is then shifted by one.
constexpr std::array<std::string_view, 7> PropEventAnimationNames{
    "Loop_01_event",      "Run_01_event",  "Start_01_event", "End_01_event",
    "BattleCry_01_event", "Drop_01_event", "Hit_01_event"};
constexpr std::string_view LuckyBannerAnimationName = "LuckyShopBannerAnim";
// This suffix links the plain and the event tables: the plain name at an index plus _event is the
// event name at that index, as with Idle_01 and Idle_01_event at index 7. The exception is the
// last character entry, index 54, which is None in both tables. A loop that adds the suffix
// without checking for it would make None_event, which neither table holds.
constexpr std::string_view AnimationEventNameSuffix = "_event";

// Effects
constexpr std::string_view GoldEffectName_More10 = "Gold_01";
constexpr std::string_view GoldEffectName_Less10 = "Gold_02";
constexpr std::string_view UserSkillName_Potion = "UserPotion";
// The colour stands before _01 in the value but last in the constant. A name for another colour is
// made by replacing the word in the middle, not by adding one at the end.
constexpr std::string_view SkillButtonFireEffectNameBlue = "ActiveSkillButtonFireBlue_01";
constexpr std::string_view SkillButtonFireEffectNameWhite = "ActiveSkillButtonFireWhite_01";
constexpr std::string_view SkillButtonFireEffectNamePurple = "ActiveSkillButtonFirePurple_01";
constexpr std::string_view SkillButtonFireEffectNameGreen = "ActiveSkillButtonFireGreen_01";
constexpr std::string_view SkillButtonFireEffectNameRed = "ActiveSkillButtonFireRed_01";
constexpr std::string_view SkillChainEffect = "ChainNumber";
constexpr std::string_view SkillChainEffect_Infinite = "ChainNumber_Infinite";
// Indexes count from 0 and the names from 01, so index 0 is ActiveSkillButtonDisappear_01 and
// index 3 is ActiveSkillButtonDisappear_04. A number taken from a name needs 1 subtracted before
// it is used as an index, or 04 would reach past the end.
constexpr std::array<std::string_view, 4> SkillButtonDisappearEffectNames{
    "ActiveSkillButtonDisappear_01", "ActiveSkillButtonDisappear_02", "ActiveSkillButtonDisappear_03",
    "ActiveSkillButtonDisappear_04"};

// Sprites: skills
constexpr std::string_view SkillIconTypeStart = "SkillIcon_Start";
constexpr std::string_view SkillIconTypeLink = "SkillIcon_Link";
constexpr std::string_view SkillIconTypeEnchant = "SkillIcon_Enchant";
// The letters are not the initials of the categories: attack is R, heal B, buff G and debuff P.
// Since B is heal and not buff, a letter taken from the category's name would pick the wrong one.
constexpr std::string_view SkillIconCategoryAttack = "R";
constexpr std::string_view SkillIconCategoryHeal = "B";
constexpr std::string_view SkillIconCategoryBuff = "G";
constexpr std::string_view SkillIconCategoryDebuff = "P";
// Glow is inserted after SkillIcon, not added at the end: SkillIcon_Start becomes
// SkillIconGlow_Start. The same holds for Link and Enchant, so a new type needs a string in both
// groups.
constexpr std::string_view SkillIconGlowTypeStart = "SkillIconGlow_Start";
constexpr std::string_view SkillIconGlowTypeLink = "SkillIconGlow_Link";
constexpr std::string_view SkillIconGlowTypeEnchant = "SkillIconGlow_Enchant";
constexpr std::string_view SkillIconBackground = "InfiniteSkillIconBackground";

// Sprites: buttons
constexpr std::string_view ActivatedButtonSpriteName_Red = "ui_img_button_small_r";

// Sprites: icons and marks
constexpr std::string_view UI_SpriteName_CashIcon = "UI_Icn_Exchange_01";
constexpr std::string_view UI_SpriteName_ItemBoxIcon = "UI_Icn_ItemBox_01";
constexpr std::string_view UI_SpriteName_InnIcon = "UI_Img_Inn_01";
constexpr std::string_view UI_SpriteName_StarOn = "UI_Img_InfoStar_01";
// The off star differs from the on star by the letters BG before the number, while the dots below
// differ by the number itself, 01 for enabled and 02 for disabled. Switching state by changing the
// number would suit the dots but not the stars.
constexpr std::string_view UI_SpriteName_StarOff = "UI_Img_InfoStarBG_01";
constexpr std::string_view UIWinHeroDetailStatDotName_Enable = "UI_Img_Dot_01";
constexpr std::string_view UIWinHeroDetailStatDotName_Disable = "UI_Img_Dot_02";
constexpr std::string_view UISpriteBottomMenuNewItemIcon = "UI_Img_New_01";
// The number tells the kinds apart, 01 for a new item and 02 for a new event. It is not a free
// choice between two looks of one icon.
constexpr std::string_view UISpriteBottomMenuNewEventIcon = "UI_Img_New_02";
constexpr std::string_view UISpriteDungeoPlayStatusNotify_Failed = "UI_Btn_Failed_01";
constexpr std::string_view UISpriteDungeoPlayStatusNotify_Reward = "UI_Btn_Reward_01";
// Playing has two sprites, one for special and one for scenario dungeons, so the status alone does
// not settle the choice. Failed, reward and closed have a single sprite each.
constexpr std::string_view UISpriteDungeoPlayStatusNotify_Playing_Special = "UI_Btn_Adventure_01";
constexpr std::string_view UISpriteDungeoPlayStatusNotify_Playing_Scenario = "UI_Btn_Scenario_01";
constexpr std::string_view UISpriteDungeoPlayStatusNotify_Closed = "UI_Btn_Close_01";
constexpr std::string_view SpriteName_NormalAcceleration = "ui_img_speedup_s";
constexpr std::string_view SpriteName_AdvancedAcceleration = "ui_img_speedup_s2";

// Textures
constexpr std::string_view TextureName_EventShopTopBanner = "ui_img_shop_eventshop";

// Props, monsters and levels
constexpr std::string_view BasementPropNamePrefix = "Ore_";
constexpr std::string_view TreasureBoxMonsterName = "Mimic_01";

// Places that windows lead to
constexpr std::string_view LocationBlacksmith = "blacksmith";

// The battle before the first login
constexpr std::string_view IntroBattleMainSpeakerName = "PcDragonSlayer_intro";
constexpr std::string_view IntroBattleDragonName = "EnBlueDragonT1_intro";
constexpr std::string_view IntroBattleSubSpeakerName1 = "PcPaladin3A_intro";
constexpr std::string_view IntroBattleSubSpeakerName2 = "PcArcher2A_intro";
constexpr std::string_view IntroBattleSubSpeakerName3 = "PcHealer2A_intro";
// The number in the constant is not the number in the value: extra speakers 1, 2, 3 and 4 are
// PcWarrior3, PcWarrior2, PcWarrior1 and PcWarrior4. Building the name from the speaker's number
// would swap the first and the third.
constexpr std::string_view IntroBattleExtraSpeakerName1 = "PcWarrior3_intro";
constexpr std::string_view IntroBattleExtraSpeakerName2 = "PcWarrior2_intro";
constexpr std::string_view IntroBattleExtraSpeakerName3 = "PcWarrior1_intro";
constexpr std::string_view IntroBattleExtraSpeakerName4 = "PcWarrior4_intro";
// Here _intro is followed by _phase2, so a test for names that end in _intro passes over this
// tactic.
constexpr std::string_view IntroBattleDragonTacticsPhase2 = "Battle_FixedAttacker01_intro_phase2";
constexpr std::string_view IntroBattleGoblinSpeakerName1 = "IceGoblin_01A_intro";
constexpr std::string_view IntroBattleGoblinSpeakerName2 = "IceGoblin_02A_intro";
// The three numbers are 2, 7 and 9, not a run, so a loop that counts from the first to the last
// would take in others. The 1, 2 and 3 in the constants give their place in the group.
constexpr int IntroBattleUserSkillNumber1 = 2;
constexpr int IntroBattleUserSkillNumber2 = 7;
constexpr int IntroBattleUserSkillNumber3 = 9;

} // namespace inn::ClientConstants
