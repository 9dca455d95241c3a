/*
 * Exercises what patches are made of: the list of packages, their checksum, and zip archives that
 * are packed and unpacked in a folder on disk. The Packages fixture creates that folder for each
 * test and deletes it afterwards, and its Write and Read take paths relative to it. Several tests
 * build archives with libzip directly, to get entries that Zip would not be asked to write.
 */
#include "foundation/packages/AssemblyExtension.h"
#include "foundation/packages/PatchCRC32.h"
#include "foundation/packages/PatchListInfo.h"
#include "foundation/packages/QuorvZipUtil.h"

#include "tests/foundation/LogLines.h"

#include <gtest/gtest.h>
#include <zip.h>

#include <fstream>

namespace inn {

namespace fs = std::filesystem;

TEST(PatchListInfo, ReadsBackWhatItWrites) {
    // The checksum is the largest 32 bit number, which a signed field would turn negative. The
    // second entry has nothing but defaults and must survive as well.
    PatchListInfo list{12, "patch/root", {{"UI/Atlas", ".asset", 4294967295, "a1", 0, "Android"}, {}}};
    const auto copy = PatchListInfo::Parse(list.Serialize());
    ASSERT_TRUE(copy && copy->PatchInfoList.size() == 2);
    EXPECT_EQ(copy->Serialize(), list.Serialize());
    EXPECT_EQ(copy->PatchInfoList[0].Crc, 4294967295);
    EXPECT_EQ(copy->PatchInfoList[0].BuildTarget, "Android");
}

TEST(PatchListInfo, SkipsStrangeLinesAndRefusesBrokenNumbers) {
    TestLog log;
    const auto list =
        PatchListInfo::Parse(" 7 \r\n||a||b||1||c||2||d||\r\n\nnothing\n||e||f||3||g||4||h||i||\n");
    ASSERT_TRUE(list && list->PatchInfoList.size() == 2);
    EXPECT_EQ(list->PatchRootPath, "\\");
    EXPECT_EQ(list->PatchInfoList[1].FileSize, 4);
    // In turn: no text, no root path, a version that is no number, a negative checksum, and a size
    // with a letter behind it.
    for (const char* text :
         {"", "7", "x\nroot", "7\nroot\n||a||b||-1||c||2||d||", "7\nroot\n||a||b||1||c||2x||d||"})
        EXPECT_FALSE(PatchListInfo::Parse(text)) << text;
    EXPECT_EQ(log.Take().size(), 5);
}

TEST(PatchCRC32, GivesThePublishedCheckValue) {
    // This is the check value of CRC-32C; the CRC-32 that zip uses would give CBF43926.
    EXPECT_EQ(PatchCRC32::ComputeChecksum("123456789"), 0xE3069283);
    EXPECT_EQ(PatchCRC32::ComputeChecksum(""), 0);
}

class Packages : public testing::Test {
protected:
    Packages() { fs::create_directories(folder / "in"); }
    ~Packages() override { fs::remove_all(folder); }

    void Write(const fs::path& name, std::string_view content) {
        std::ofstream(folder / name, std::ios::binary) << content;
    }
    std::string Read(const fs::path& name) const {
        std::ifstream file(folder / name, std::ios::binary);
        return {std::istreambuf_iterator(file), {}};
    }

    // The process number keeps runs at the same time apart. It is declared before archive, which
    // is built from it.
    const fs::path folder = fs::path(testing::TempDir()) / ("zip" + std::to_string(getpid()));
    const fs::path archive = folder / "packages.zip";
};

TEST_F(Packages, PacksAssetPackagesAndUnpacksThemOverOldFiles) {
    const std::string large(100'000, 'x');
    Write("in/한글.asset", large);
    Write("in/b.asset", "new");
    Write("in/readme.txt", "");
    for (const int level : {0, 9}) {
        QuorvZipUtil::Zip(folder / "in", archive, level);
        // Level 0 stores the 100,000 bytes as they are, so the archive is larger than the text;
        // level 9 shrinks it far below.
        EXPECT_EQ(fs::file_size(archive) > large.size(), level == 0);
        // Two packages for each mention of the archive: readme.txt was not packed.
        EXPECT_EQ(QuorvZipUtil::GetTotalEntries({archive, archive}), 4);
        fs::create_directories(folder / "out");
        Write("out/b.asset", "old");
        int files = 0;
        QuorvZipUtil::Unzip(folder / "out", archive, [&] { ++files; });
        EXPECT_EQ(files, 2);
        EXPECT_EQ(Read("out/b.asset"), "new");
        EXPECT_EQ(Read("out/한글.asset"), large);
    }
}

TEST_F(Packages, NeverLeavesTheFolder) {
    zip_t* const zip = zip_open(archive.c_str(), ZIP_CREATE, nullptr);
    for (const char* name :
         {"../outside", "in/../../outside", "..\\outside", "/tmp/../outside", ".", "inner/a"})
        zip_file_add(zip, name, zip_source_buffer(zip, "data", 4, 0), 0);
    ASSERT_EQ(zip_close(zip), 0);
    TestLog log;
    // Unpacking goes two folders deep, so that a name climbing one step would end up in "out",
    // still inside the folder that the fixture deletes and where the test looks for it.
    QuorvZipUtil::Unzip(folder / "out" / "deep", archive);
    EXPECT_EQ(log.Take().size(), 4);
    EXPECT_EQ(Read("out/deep/inner/a"), "data");
    EXPECT_FALSE(fs::exists(folder / "out" / "outside") || fs::exists(folder / "outside"));
}

// Whoever shows how far it is compares the two numbers.
TEST_F(Packages, CountsFoldersAsEntriesToo) {
    zip_t* const zip = zip_open(archive.c_str(), ZIP_CREATE, nullptr);
    zip_dir_add(zip, "empty", 0);
    zip_file_add(zip, "a", zip_source_buffer(zip, "data", 4, 0), 0);
    ASSERT_EQ(zip_close(zip), 0);
    int entries = 0;
    QuorvZipUtil::Unzip(folder / "out", archive, [&] { ++entries; });
    // The callback runs for the folder and for the file, 2 in all, so a progress display reaches
    // its total.
    EXPECT_EQ(entries, QuorvZipUtil::GetTotalEntries({archive}));
    EXPECT_TRUE(fs::is_directory(folder / "out" / "empty"));
}

TEST_F(Packages, KeepsTheOldFileWhereTheArchiveIsDamaged) {
    Write("in/a.asset", "new content");
    Write("a.asset", "old content");
    QuorvZipUtil::Zip(folder / "in", archive);
    std::string bytes = Read("packages.zip");
    // Relies on the short text standing uncompressed in the archive. Changing one letter leaves
    // the structure readable, but the content no longer fits its checksum.
    bytes[bytes.find("new")] = 'N';
    Write("packages.zip", bytes);
    EXPECT_THROW(QuorvZipUtil::Unzip(folder, archive), std::runtime_error);
    // The damage must be found before the old file is replaced.
    EXPECT_EQ(Read("a.asset"), "old content");
    Write("packages.zip", "no archive");
    EXPECT_THROW(QuorvZipUtil::Unzip(folder, archive), std::runtime_error);
}

TEST_F(Packages, ListsModulesAndLoadsNone) {
    Write("in/b.dll", "neither of these");
    // Written after b.dll, yet expected first: the result is sorted. The contents are plain text,
    // so an attempt to load them could not succeed.
    Write("in/a.dll", "is a module");
    Write("in/a.txt", "");
    const std::vector<fs::path> modules{folder / "in/a.dll", folder / "in/b.dll"};
    EXPECT_EQ(AssemblyExtension::LoadAllAssembliesByDirectory(folder / "in"), modules);
    // A folder that does not exist gives an empty list and no exception.
    EXPECT_TRUE(AssemblyExtension::LoadAllAssembliesByDirectory(folder / "missing").empty());
}

} // namespace inn
