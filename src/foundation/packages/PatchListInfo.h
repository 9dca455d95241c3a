// The list of files that a patch brings: a revision, the folder they lie in, and a line for each.
#pragma once

#include "foundation/Names.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

// --- Not used by the game yet

struct PatchInfo {
    std::string Path;
    std::string Extension;
    std::uint32_t Crc = 0;
    std::string FileNameInServer;
    std::int64_t FileSize = 0;
    std::string BuildTarget;
    bool NeedDownload = false; // not part of the text

    // "||path||extension||crc||name on the server||size||target||" and a line end.
    static std::string CreatePatchInfoString(const PatchInfo& info);
    // None where the text is no such line; one with a number that cannot be read throws.
    static std::optional<PatchInfo> CreatePatchInfoFromString(std::string_view data);
};

struct PatchListInfo {
    std::int64_t Revision = 0;
    std::string PatchRootPath;
    std::vector<PatchInfo> PatchInfoList;

    std::string Serialize() const;
    // None, with a line in the log, where anything in it cannot be read. Lines that are no entries are
    // skipped, and a list without the line of its folder has the folder "\".
    static std::optional<PatchListInfo> Parse(std::string_view data);
};

} // namespace inn
