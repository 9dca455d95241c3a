// Patch lists as a server sends them.
#include "foundation/packages/PatchListInfo.h"

#include "foundation/log/LoggerYelt.h"

using namespace inn;

extern "C" int LLVMFuzzerInitialize(int*, char***) {
    LoggerYelt::CreateSingletonLogger(); // takes the lines away
    return 0;
}

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
    if (const auto list = PatchListInfo::Parse({data, size}))
        PatchListInfo::Parse(list->Serialize());
    return 0;
}
