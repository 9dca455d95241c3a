// Design tables as a server sends them, for a row with every kind of field.
#include "data/tables/CSVReader.h"

#include "engine/records/Derive.h"
#include "foundation/log/LoggerYelt.h"

namespace inn {

NAMED_ENUM(Kind, None, One, Two, Four = 4);

struct Row {
    Text T;
    std::string S;
    int I = 0;
    std::int64_t L = 0;
    float F = 0;
    double D = 0;
    bool B = false;
    Kind E{};
    std::vector<int> V;
};

} // namespace inn

DESCRIBE(inn::Row);

extern "C" int LLVMFuzzerInitialize(int*, char***) {
    inn::LoggerYelt::CreateSingletonLogger(); // takes the lines away
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    inn::CSVReader("Fuzz", {data, size}).ReadCSV<inn::Row>();
    // Titles are hard to guess.
    const std::string table = "T,S,I,L,F,D,B,E,V\n" + std::string(data, size);
    inn::CSVReader("Fuzz", table).ReadCSV<inn::Row>();
    return 0;
}
