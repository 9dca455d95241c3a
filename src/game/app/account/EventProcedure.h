// What the whole game hears of the account and of its main quests. The application object makes one,
// before the account.
#pragma once

#include "engine/core/Bind.h"
#include "foundation/Names.h"

namespace inn {

class Deed;

struct EventProcedure {
    Event<int> AccountLevelUp; // the new level, once for each one gained
    Event<> AccountExpChanged;
    Event<> MainQuestStart;
    Event<> MainQuestComplete;
    Event<const Deed&> DeedDone;      // see Deeds.h, here and below
    Event<int, int> ItemCountChanged; // the kind of item, and by how much
};

} // namespace inn
