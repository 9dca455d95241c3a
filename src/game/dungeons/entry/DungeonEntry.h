// From a chosen party to a run that plays, for the campaign, the daily, guerrilla, advent and infinite
// dungeons and the guild raid. What differs among them is one table in the source; the rest of what a mode is
// stands in data/stages/DungeonMode.h.
//
// Nothing here checks the price: that is the caller's, and so is a party that is saved and the recent one.
#pragma once

#include "app/GameInstance.h"
#include "heroes/HeroLists.h"

namespace inn {

class PartyData;
struct ScenarioDungeonStageSpec;
struct StageSpec;

struct DungeonEntry {
    const StageSpec& Stage;
    HeroDataList Heroes;
    std::int64_t FormID = 0; // of the saved party, for its formation
    bool IsUseTicket = false;
    int HelpItemIndex = 0;
    bool IsInvokedFromTutorial = false;

    static GameInstance::BattleType BattleTypeOf(StageType type);

    // Asks the server. With its permit the price is paid and the run begins; a refusal changes nothing.
    void EnterDungeonRequest() const;
    // For a party that the server has let in: its heroes are busy, the view changes, and behind a pop-up the
    // mode's controller builds the stage.
    static void DungeonEnter(const std::shared_ptr<PartyData>& party, bool isInvokedFromTutorial = false);

    // --- The same stage of the campaign again, with the recent party
    // Where stamina or room is lacking, the player is told and an automatic retry ends.
    static bool CanRetryDungeon(const ScenarioDungeonStageSpec& stage);
    static void RetryDungeon(const ScenarioDungeonStageSpec& stage);
};

} // namespace inn
