// What the story has not opened yet. The main quest whose row names a content opens it, as it starts or once
// its reward has been seen.
//
//     if (ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::Blacksmith, true))
//         return;
#pragma once

#include "data/presentation/StorySpecs.h"
#include "ui/windows/ScreenType.h"

namespace inn {

NAMED_ENUM(MainQuestLockContentType, Invalid, CashShop, HonorShop, Blacksmith, TrainingRoom,
           TrainingRoom_Reinforce, Restaurant, DailyDungeon, BlackSmith_Evo_Mod, TrainingRoom_Evo_Skl,
           TrainingRoom_Trn, PvP);

struct ContentUnlockConditionChecker {
    // With notify, the player is told which quest opens it and offered the way to the pub. Throws where no
    // quest names the content. Nothing is locked for a store's review, or without a running game.
    static bool IsContentLocked(MainQuestLockContentType type, bool notify);

    static void ChangeViewToInnAndOpenPubWindow();
    static void OpenPubWindow(ScreenType screenType); // only over the inn
};

// --- Not used by the game yet

// What a stage opens. A lock always tells the player so.
struct ContentLockProcedure {
    static bool IsLocked(ContentLockType type);
    static bool IsLockedHonorScenarioDungeon();
};

} // namespace inn
