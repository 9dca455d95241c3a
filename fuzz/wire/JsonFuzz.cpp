// Answers and saved files: the largest record of all holds a field of every kind.
#include "engine/records/Json.h"
#include "wire/AccountInfo.h"

using namespace inn;

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    try {
        const std::string written = WriteJson(ReadJson<AccountInfo>({data, size}));
        if (WriteJson(ReadJson<AccountInfo>(written)) != written)
            __builtin_trap(); // what was read must be written so that it reads back
    } catch (const JsonError&) {
    }
    return 0;
}
