/*
 * Offers an unfinished run again and rebuilds it from the server's record. Two confirmations lead
 * into each other until the player either reloads the run or removes the record. Resume then picks
 * the rebuilder by the record's type. The one here creates the party from the recorded IDs and
 * goes straight to DungeonEntry::DungeonEnter, past the entry request, which is why no stamina or
 * item is taken.
 */
#include "dungeons/entry/DungeonRecoverControl.h"

#include "app/Telling.h"
#include "app/account/PlayerData.h"
#include "arena/ArenaProcedure.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/stages/DungeonMode.h"
#include "data/stages/StageSpecManager.h"
#include "data/texts/ConstString.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/infinite/InfiniteDungeonController.h"
#include "dungeons/progress/StageProgress.h"
#include "guild/raid/battle/GuildRaidDungeonController.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

void DungeonRecoverControl::AskDungeonRetry() {
    UiWinSimpleConfirm::CreateB1(ConstString.UI_RetryDungeon, ReloadDungeon, CancelRetry);
}

// Declining here goes back to the first question, so that a record is not given up by a single
// wrong tap.
void DungeonRecoverControl::CancelRetry() {
    UiWinSimpleConfirm::CreateB1(ConstString.UI_GiveUpBattle, RemoveRecord, AskDungeonRetry);
}

// Besides the player's own choice, this also ends a record whose heroes are all gone. The notice
// waits for the server's answer.
void DungeonRecoverControl::RemoveRecord() {
    Game().Network().RetryDungeon.Remove(
        [] { UiWinSimpleNotification::CreateA1(ConstString.UI_RemoveDungeonRecord); });
}

// An arena's fight ends with its season, which may be while the player reads.
void DungeonRecoverControl::ReloadDungeon() {
    Game().Network().RetryDungeon.Retry(
        Resume, Telling({{ServerFailureType::Dungeon_NoRecordToRetry, ConstString.UI_ArenaSeasonEnded}}));
}

// The flag for ReloadArena tells the honor arena from the plain one. A type without a case falls
// to the scenario rebuild, so a new mode that resumes differently needs its own case.
void DungeonRecoverControl::Resume(const RetryDungeonInfo& retryInfo) {
    switch (retryInfo.Type) {
    case RetryDungeonType::Arena: return ArenaRecoverControl::ReloadArena(retryInfo, false);
    case RetryDungeonType::HonorArena: return ArenaRecoverControl::ReloadArena(retryInfo, true);
    case RetryDungeonType::GuildRaidDungeon:
        return GuildRaidDungeonRecoverControl::ReloadGuildRaidDungeon(retryInfo, RemoveRecord);
    case RetryDungeonType::InfiniteDungeon:
        return InfiniteDungeonRecoverControl::ReloadInfiniteDungeon(retryInfo);
    default: ScenarioDungeonRecoverControl::ReloadScenarioDungeon(retryInfo);
    }
}

void ScenarioDungeonRecoverControl::ReloadScenarioDungeon(const RetryDungeonInfo& info) {
    const DungeonMode& mode = DungeonMode::Of(info.Type);
    const StageSpec& stage = mode.FindStages()->FindByName(info.TargetStageSpec);
    const HeroDataList heroes = GenHeroList(info.PartyMembers);
    // A run goes on with whoever is left: of four members with one dismissed, three enter. Only
    // when none remains is the record dropped.
    if (heroes.empty())
        return DungeonRecoverControl::RemoveRecord();
    // As after a permit, the battle type must be set before DungeonEnter starts the run.
    Game().CurrentBattleType = DungeonEntry::BattleTypeOf(mode.Stage);
    DungeonEntry::DungeonEnter(
        Player().PartyManager->CreateParty(info.PartyID, mode.Party, heroes, &stage, 0, info.FormID,
                                           GenItemSpec(info.HelpItemUniqueIndex), mode.HasReserves()));
    Player().RecentlyEnteredDungeonDataManager->SetRecentlyEntered(stage);
}

// The outer loop runs over the IDs, so the heroes keep the party's order and not that of the hired
// list. With IDs 7, 9, 3 and hero 9 gone, the result is 7, 3.
HeroDataList ScenarioDungeonRecoverControl::GenHeroList(const List<std::int64_t>& ids) {
    HeroDataList heroes;
    for (const std::int64_t id : ids)
        for (const auto& hero : Player().HeroManager->AllHiredHeroes)
            if (hero->InstanceID == id)
                heroes.push_back(hero);
    return heroes;
}

const ItemGenBaseSpec* ScenarioDungeonRecoverControl::GenItemSpec(int index) {
    return Specs().ItemGenSpec->FindBaseSpec(index);
}

} // namespace inn
