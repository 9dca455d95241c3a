// Packs the asset packages of a folder into a zip archive, and unpacks archives.
//
// Failures throw std::runtime_error with the name of the file. What is written is written aside
// and renamed, so that a damaged archive never spoils a file that was there.
#pragma once

#include "foundation/Names.h"

#include <filesystem>
#include <functional>
#include <vector>

namespace inn {

struct QuorvZipUtil {
    // --- Not used by the game yet
    // The "*.asset" files directly in the folder; level 0 stores them as they are, 9 packs tightest.
    static void Zip(const std::filesystem::path& path, const std::filesystem::path& outputFileName,
                    int level = 0);
    // Files that exist are overwritten, entries whose names lead out of the folder are skipped,
    // with a line in the log. The action is called after each entry.
    static void Unzip(const std::filesystem::path& path, const std::filesystem::path& utf8Name,
                      const std::function<void()>& action = {});
    static int GetTotalEntries(const std::vector<std::filesystem::path>& inputFileNames);
};

// Packs and unpacks in the same way.
using QuorviOSZipUtil = QuorvZipUtil;

} // namespace inn
