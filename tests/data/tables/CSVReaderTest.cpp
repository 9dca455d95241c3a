/*
 * Feeds hand-written text through SpecLoader into MenuSpec rows and checks how cells become
 * fields, what is logged, when a table is refused and where its text comes from. Read prints each
 * row as one string, so a case is just a text and the strings expected of it. A cell that does not
 * fit costs its own field, while a row that is too short costs the whole table.
 */
#include "data/tables/SpecLoader.h"

#include "engine/records/Derive.h"
#include "engine/resources/Resources.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;
using testing::HasSubstr;

// Wine leaves a gap after Soup, so Bread and Wine together are 1 | 4 = 5, a value without a name
// that prints as its number.
NAMED_ENUM(Meal, None, Bread, Soup, Wine = 4);

struct MenuSpec {
    Text Name;
    // Not zero, so that a field left alone can be told from one that was set to 0.
    int Price = 7;
    std::int64_t Sold = 0;
    float Taste = 0.5f;
    bool IsHot = false;
    inn::Meal Meal{};
    std::vector<int> Guests; // no column can fill it
};

} // namespace inn

DESCRIBE(inn::MenuSpec);

namespace inn {

class CSVReaderTest : public TableFixture {
protected:
    std::vector<std::string> Read(std::string_view text) {
        Write("Menu", text);
        // Each case goes by the name Menu, so what the case before loaded is let go first.
        // Otherwise its old text could be read again.
        Files().ReleaseUnused();
        const SpecLoader<MenuSpec> menu("Menu");
        std::vector<std::string> rows;
        for (const MenuSpec& row : menu.Rows())
            rows.push_back(Format("{0}|{1}|{2}|{3}|{4}|{5}", row.Name, row.Price, row.Sold, row.Taste,
                                  row.IsHot, row.Meal));
        return rows;
    }
    // OfLevel counts rows from 1. The table needs at least one row, as the result is used without
    // a check.
    static Text FirstName(std::string_view table) { return SpecLoader<MenuSpec>(table).OfLevel(1)->Name; }
};

TEST_F(CSVReaderTest, ReadsEveryKindOfFieldFromEveryFormOfFile) {
    const char* const stew = "Stew|42|9000000000|0.25|True|Soup";
    // The first two cases must give the same row, whatever the line ends, padding, blank lines,
    // column order or number format. In later ones \c stands for a comma and \n for a line break,
    // and trimming comes after that: the \n at the end of "fresh" is gone. Wide and non-breaking
    // spaces are trimmed too, and a byte that is not UTF-8 becomes U+FFFD.
    const struct {
        const char* Text;
        std::vector<std::string> Rows;
    } cases[] = {
        {"Name,Price,Sold,Taste,IsHot,Meal\nStew,42,9000000000,.25,TRUE,Soup", {stew}},
        {"\r\n\tMeal,IsHot,Taste,Sold,Price,Name\r\n\r\n\t Soup , true,2.5e-1,+9000000000, 42 ,Stew\r\n\r\n",
         {stew}},
        {"Name,Price\n", {}},
        {"Name,Price\n,\x20\nBread,,\n",
         {"|7|0|0.5|False|None", "Bread|7|0|0.5|False|None"}}, // defaults stay
        {"Name,,Price\nBread,x,3\n", {"Bread|3|0|0.5|False|None"}},
        {"Price,Name,Price\n1,Bread,3\n", {"Bread|3|0|0.5|False|None"}}, // the last of equal titles
        {"Name\nHot\\c \\n fresh\\n\n\\n\n", {"Hot, \n fresh|7|0|0.5|False|None", "|7|0|0.5|False|None"}},
        {"Meal\n5\nBread\\c Wine\n", {"|7|0|0.5|False|5", "|7|0|0.5|False|5"}},
        {"Name\n\xE3\x80\x80손님\xC2\xA0\nB\xFFread\n",
         {"손님|7|0|0.5|False|None", "B\uFFFDread|7|0|0.5|False|None"}},
    };
    for (const auto& [text, rows] : cases)
        EXPECT_EQ(Read(text), rows) << text;
    // Even the x under an empty title passes without a message, unlike a cell under an unknown
    // title.
    EXPECT_THAT(TakeLog(), ElementsAre());
}

TEST_F(CSVReaderTest, LeavesWhatDoesNotFitAtItsDefaultAndSaysSo) {
    // Numbers are not cut to fit: 4.2 leaves Price at 7. Each misfit logs two lines, the cell and
    // then the reason. Empty cells log nothing, but Cook is reported for both rows.
    EXPECT_THAT(Read("Name,Price,Sold,Taste,IsHot,Meal,Guests,Cook\nA,4.2,99999999999999999999,nan,1,Beer,3,"
                     "Bo\n,5,,,,,,x"),
                ElementsAre("A|7|0|0.5|False|None", "|5|0|0.5|False|None"));
    EXPECT_THAT(TakeLog(),
                ElementsAre("Error Menu [Price] 4.2 is not int", "Error Invalid argument",
                            "Error Menu [Sold] 99999999999999999999 is not int64",
                            "Error Numerical result out of range", "Error Menu [Taste] nan is not float",
                            "Error Invalid argument", "Error Menu [IsHot] 1 is not bool",
                            "Error Invalid argument", "Error Menu [Meal] Beer is not Meal",
                            "Error Invalid argument", "Error Menu [Guests] 3 is not List<int>",
                            "Error Operation not supported",
                            "Log No such spec column (SpecType:MenuSpec): Cook, filename: Menu",
                            "Log No such spec column (SpecType:MenuSpec): Cook, filename: Menu"));
}

// Half a table is worse than none: its manager would miss rows much later.
TEST_F(CSVReaderTest, RefusesTheWholeTableWhereARowIsTooShort) {
    // A comma at the end of a line opens no further cell: "B,1," has two cells under three titles.
    // Row A is lost with it.
    for (const char* const text : {"Name,Price,Sold\nA,1,2\nB,1,\n", "Name,Price\n \n", "", "\r\n\t"}) {
        EXPECT_THROW(Read(text), std::runtime_error) << text;
        EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("Log Menu cannot be read:"))) << text;
    }
}

TEST_F(CSVReaderTest, AsksTheStoreForWhatTheServerMayReplace) {
    Write("Menu", "Name\nours\n");
    Write("LangSpecMenuItem_Data", "Name\nours\n");
    // The store answers for Menu alone. Null means that it has nothing, and the file is then read.
    SetTableStore([](std::string_view table) {
        return table == "Menu" ? std::make_shared<std::string>("Name\ntheirs\n") : nullptr;
    });
    EXPECT_EQ(FirstName("Menu"), "theirs");
    EXPECT_EQ(FirstName("LangSpecMenuItem_Data"), "ours");
    EXPECT_THROW(SpecLoader<MenuSpec>("HeroSpec_Data"), std::runtime_error);
    // Taken away again, so that it cannot answer for Menu in another test.
    SetTableStore(nullptr);
}

} // namespace inn
