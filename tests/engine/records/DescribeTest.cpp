#include "engine/records/Derive.h"

#include <gtest/gtest.h>

namespace records_test {

using namespace engine;

#define TEN_FIELDS(Name)                                                                                     \
    int Name##0 = 0;                                                                                         \
    Text Name##1;                                                                                            \
    bool Name##2 = false;                                                                                    \
    std::int64_t Name##3 = 0;                                                                                \
    List<int> Name##4;                                                                                       \
    float Name##5 = 0;                                                                                       \
    std::string Name##6;                                                                                     \
    Map<int, Text> Name##7;                                                                                  \
    double Name##8 = 0;                                                                                      \
    bool Name##9 = false

struct Wide {
    TEN_FIELDS(A);
    TEN_FIELDS(B);
    TEN_FIELDS(C);
    TEN_FIELDS(D);
    TEN_FIELDS(E);
    TEN_FIELDS(F);
    TEN_FIELDS(G);
    TEN_FIELDS(H);
    TEN_FIELDS(I);
    TEN_FIELDS(J);
    TEN_FIELDS(K);
    TEN_FIELDS(L);
    TEN_FIELDS(M);
    TEN_FIELDS(N);
    TEN_FIELDS(O);
    TEN_FIELDS(P);
};

struct Stage {
    int Index = 0;
    bool IsOpen = false;
    bool IsOpenAt(int level) const { return IsOpen && level > Index; }
};
struct Columns {
    bool IsBoss = false;
    Text Title;
};
struct BossStage : Stage, Columns {};

struct Single {
    List<Single> Children; // a record may contain itself
};

} // namespace records_test

DESCRIBE(records_test::Wide);
DESCRIBE(records_test::Stage);
DESCRIBE(records_test::Single);
DESCRIBE_JOINED(records_test::BossStage, records_test::Stage, records_test::Columns);

namespace records_test {

std::size_t OffsetIn(const auto& record, const auto& field) {
    return reinterpret_cast<const char*>(&field) - reinterpret_cast<const char*>(&record);
}

TEST(Describe, KnowsEachFieldOfTheWidestRecord) {
    const RecordInfo& info = RecordOf<Wide>();
    EXPECT_EQ(info.Name(), "Wide");
    ASSERT_EQ(info.Fields().size(), 160u);
    for (const FieldInfo& field : info.Fields())
        EXPECT_EQ(info.Find(field.Name), &field) << field.Name;
    EXPECT_EQ(info.Find("Q0"), nullptr);
    EXPECT_EQ(info.Find(""), nullptr);

    const Wide wide;
    const FieldInfo& last = info.Fields()[157];
    EXPECT_EQ(last.Name, "P7");
    EXPECT_EQ(last.Offset, OffsetIn(wide, wide.P7));
    EXPECT_EQ(last.Type->Name(), "Map<int, string>");
}

TEST(Describe, JoinedRecordsListTheirPartsInOrder) {
    const BossStage stage;
    const auto fields = RecordOf<BossStage>().Fields();
    ASSERT_EQ(fields.size(), 4u);
    EXPECT_EQ(fields[1].Name, "IsOpen");
    EXPECT_EQ(fields[2].Name, "IsBoss");
    EXPECT_EQ(fields[2].Offset, OffsetIn(stage, stage.IsBoss));
    EXPECT_EQ(fields[3].Offset, OffsetIn(stage, stage.Title));
    EXPECT_EQ(RecordOf<Single>().Fields().size(), 1u);
}

} // namespace records_test
