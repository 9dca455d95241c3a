// What a hero is busy with. A feature sets its flag when the server has accepted the work, and clears it
// when the work is collected or cancelled. Selections offer only idle heroes: IsActionType(DoNothing).
#pragma once

#include "engine/core/Bind.h"
#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <bit>

namespace inn {

// One bit each.
NAMED_ENUM(HeroActionType, DoNothing, Exhaustion, UseStore, Gaming = 4, Dungeon = 16, Interrupted = 32,
           PvP = 64, Exploration = 128, Cooking = 256, InBed = 512, Alchemy = 1024, FloorReinforcing = 2048,
           InTraining = 4096, ItemModifying = 8192, SkipWave = 16384, GuildReinforce = 32768,
           GameMachineUsing = 65536, GuildRaidExplore = 131072);

class HeroActionTypeStatus {
public:
    int Type = 0;
    Event<> OnTypeChanged;

    // Does nothing where one of its bits is set already.
    void AddActionType(HeroActionType newType) {
        if (HasActionType(newType))
            return;
        Type |= static_cast<int>(newType);
        OnTypeChanged();
    }
    // Raises the event even where no bit changes.
    void ClearActionType(HeroActionType oldType) {
        Type &= ~static_cast<int>(oldType);
        OnTypeChanged();
    }

    bool IsActionType(HeroActionType type) const { return Type == static_cast<int>(type); } // and no other
    bool HasActionType(HeroActionType type) const { return (Type & static_cast<int>(type)) != 0; }
    // The highest flag that is set.
    HeroActionType GetRepresentativeType() const {
        return static_cast<HeroActionType>(std::bit_floor(static_cast<unsigned>(Type)));
    }
};

} // namespace inn
