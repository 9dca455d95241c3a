// What every player sees of the honor arena's winners: their hero in the owner's room, and their rune on
// offer. The application object owns both managers.
#pragma once

#include "engine/core/Routine.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

class HeroData;
struct ItemGenBaseSpec;

// Seats the hero whom the last winner has chosen, or else the arena's host. The seat is empty from the call
// until the server has answered.
class HonorArenaBoastingManager {
public:
    void SetWinnerCharacter();
    const std::shared_ptr<HeroData>& Seated() const { return heroData; }

    // --- Not used by the game yet
    void ErasePersonality() const; // from the row of the seated hero, so that all of its kind fall silent

private:
    void Reseat();
    void Unseat();
    Routine Seat(Text mascot);

    std::shared_ptr<HeroData> heroData;
    RoutineHandle seating;
};

class HonorArenaGrandSlamRuneShoppingManager {
public:
    const ItemGenBaseSpec* RuneSpec = nullptr; // the one on offer

    void CheckSuperGrandSlamRuneToSell(); // once, at the start
    void GetRuneInfo();
    void OnRuneBought() { RuneSpec = nullptr; }

private:
    void TakeOfferFromAccount();
};

} // namespace inn
