// Reading all design tables of the game: 51 tables of texts in seven languages, and 117 of rows
// like those of items and heroes. How many rows they have is a generous guess.
#include "data/tables/CSVReader.h"

#include "engine/records/Derive.h"
#include "foundation/text/Format.h"

#include <benchmark/benchmark.h>

namespace inn {

NAMED_ENUM(Material, None, Iron, Silver, Gold);

struct TextRow {
    Text UniqueName, Korean, Chinese, Japanese, English, Indonesian, Spanish, Portuguese;
};

struct GoodsRow {
    int Index = 0;
    Text UniqueName, IconName, ModelName, EffectName, SoundName;
    inn::Material Material{};
    bool IsSold = false, IsLocked = false;
    int Grade = 0, Level = 0, Price = 0, Attack = 0, Defence = 0, Health = 0, Frequency = 0;
    float Growth = 0, Speed = 0, Scale = 0, Chance = 0;
};

} // namespace inn

DESCRIBE(inn::TextRow);
DESCRIBE(inn::GoodsRow);

namespace inn {

template <class Row> std::string MakeTable(int rows, std::string_view line) {
    std::string table;
    for (const FieldInfo& column : RecordOf<Row>().Fields())
        table += std::string(table.empty() ? "" : ",") + std::string(column.Name);
    for (int row = 0; row < rows; ++row)
        table += "\r\n" + Format(line, row);
    return table;
}

static void ReadAllTables(benchmark::State& state) {
    const std::string texts = MakeTable<TextRow>(
        400,
        "Hero_Name_{0},여관의 오래된 손님 {0},旅馆的老客人 {0},宿屋の古い客 {0},An old guest of the inn {0},"
        "Tamu lama penginapan {0},Un viejo huésped de la posada {0},Um velho hóspede da pousada {0}");
    const std::string goods =
        MakeTable<GoodsRow>(300, "{0},Sword_Iron_{0},Icon_Sword_{0},Sword_01,Effect_Slash,Sound_Clink,Iron,"
                                 "true,false,3,40,1200,55,12,900,"
                                 "100,1.25,0.8,1,0.05");
    std::int64_t bytes = 0;
    for (auto _ : state) {
        for (int table = 0; table < 51; ++table)
            benchmark::DoNotOptimize(CSVReader("Texts", texts).ReadCSV<TextRow>());
        for (int table = 0; table < 117; ++table)
            benchmark::DoNotOptimize(CSVReader("Goods", goods).ReadCSV<GoodsRow>());
        bytes += static_cast<std::int64_t>(51 * texts.size() + 117 * goods.size());
    }
    state.SetBytesProcessed(bytes);
}
BENCHMARK(ReadAllTables)->Unit(benchmark::kMillisecond);

} // namespace inn
