// Reading all design tables of the game: 51 tables of texts in seven languages, and 117 others in
// the shapes of nine large ones. How many rows they have is a guess on the safe side.
#include "data/tables/CSVReader.h"

#include "data/guild/GuildSpecs.h"
#include "data/heroes/HeroSpec.h"
#include "data/items/ItemSpecs.h"
#include "data/quests/QuestSpec.h"
#include "data/rooms/RecipeSpecs.h"
#include "data/shop/CashShopSpecs.h"
#include "data/skills/BuffSpec.h"
#include "data/skills/SkillSpecs.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/TextSpecs.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

std::string CellFor(const TypeInfo& type, int row) {
    switch (type.Kind) {
    case TypeKind::Bool: return row % 2 == 0 ? "true" : "false";
    case TypeKind::Int:
    case TypeKind::Int64: return std::to_string(row * 7);
    case TypeKind::Float:
    case TypeKind::Double: return "1.25";
    case TypeKind::Text: return "여관의 오래된 손님 " + std::to_string(row);
    case TypeKind::Enum: return std::string(type.Enum().Members().back().Name);
    default: return ""; // no column
    }
}

template <class Row> std::string MakeTable(int rows) {
    std::string titles, lines;
    for (const FieldInfo& column : RecordOf<Row>().Fields())
        titles += std::string(column.Name) + ",";
    for (int row = 0; row < rows; ++row) {
        lines += "\r\n";
        for (const FieldInfo& column : RecordOf<Row>().Fields())
            lines += CellFor(*column.Type, row) + ",";
        lines += "end";
    }
    return titles + lines;
}

// Reads the same table as often as the game has such tables; the bytes read.
template <class Row> std::size_t ReadTables(int tables, int rows) {
    static const std::string text = MakeTable<Row>(rows);
    for (int table = 0; table < tables; ++table)
        benchmark::DoNotOptimize(CSVReader(RecordOf<Row>().Name(), text).ReadCSV<Row>());
    return tables * text.size();
}

void ReadAllTables(benchmark::State& state) {
    std::size_t bytes = 0;
    for (auto _ : state) {
        bytes += ReadTables<LangSpec>(51, 400);
        bytes += ReadTables<HeroSpec>(13, 200);
        bytes += ReadTables<ItemGenBaseSpec>(13, 200);
        bytes += ReadTables<SkillSpec>(13, 200);
        bytes += ReadTables<BuffSpec>(13, 200);
        bytes += ReadTables<ScenarioDungeonStageSpec>(13, 200);
        bytes += ReadTables<QuestSpec>(13, 200);
        bytes += ReadTables<CashShopSpec>(13, 200);
        bytes += ReadTables<RestaurantSpec>(13, 200);
        bytes += ReadTables<GuildShopSpec>(13, 200);
    }
    state.SetBytesProcessed(static_cast<std::int64_t>(bytes));
}
BENCHMARK(ReadAllTables)->Unit(benchmark::kMillisecond);

} // namespace

} // namespace inn
