// Describes the rows of this folder's tables.
#include "data/items/ItemDropSetSpec.h"
#include "data/items/ItemSpecs.h"
#include "data/items/ItemWorkSpecs.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::ItemGenBaseSpec);
DESCRIBE(inn::ItemGenRarityConfigSpec);
DESCRIBE(inn::ItemGenOptionSpec);
DESCRIBE(inn::ItemGenInnerGradeSpec);
DESCRIBE(inn::ItemMainValueFactorSpec);
// The joined form names the spec, then the structs that hold its columns.
DESCRIBE_JOINED(inn::ItemGenEquipmentSetSpec, inn::ItemGenEquipmentSetColumns);

DESCRIBE_JOINED(inn::ItemCraftSpec, inn::ItemCraftColumns, inn::MaterialColumns);
DESCRIBE_JOINED(inn::ItemGenReinforceSpec, inn::ItemGenReinforceColumns, inn::MaterialColumns);
// Materials and FixCosts are declared in the spec itself, outside both column structs, so they are
// no columns of the table but values derived from them.
DESCRIBE_JOINED(inn::ItemGenModifySpec, inn::ItemGenModifyColumns, inn::MaterialColumns);

DESCRIBE_JOINED(inn::ItemDropSetSpec, inn::ItemDropSetColumns);
