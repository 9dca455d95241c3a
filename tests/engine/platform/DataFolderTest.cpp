#include "engine/platform/DataFolders.h"
#include "tests/support/TempFolder.h"

#include <gmock/gmock.h>

#include <fstream>

#include <sys/stat.h>

namespace engine {

using testing::ElementsAre;
using testing::IsEmpty;

class DataFolderTest : public testing::TestWithParam<bool> {
protected:
    const TempFolder home;
    const std::filesystem::path place = home.Path();
    const std::unique_ptr<DataFolder> folder =
        GetParam() ? MakeDiskFolder(place / "data") : MakeMemoryFolder();
};
INSTANTIATE_TEST_SUITE_P(, DataFolderTest, testing::Bool(),
                         [](const auto& kind) { return kind.param ? "OnDisk" : "InMemory"; });

TEST_P(DataFolderTest, KeepsFiles) {
    const std::string bytes("a\0b\n", 4);
    EXPECT_TRUE(folder->Write("settings", "old and longer"));
    EXPECT_TRUE(folder->Write("settings", bytes));
    EXPECT_TRUE(folder->Write("logs/b", ""));
    EXPECT_TRUE(folder->Write("logs/a", "x"));

    EXPECT_EQ(folder->Read("settings"), bytes);
    EXPECT_EQ(folder->Read("logs/b"), "");
    EXPECT_EQ(folder->Read("logs"), std::nullopt);
    EXPECT_THAT(folder->List(), ElementsAre("settings"));
    EXPECT_THAT(folder->List("logs"), ElementsAre("a", "b"));

    EXPECT_TRUE(folder->Remove("settings"));
    EXPECT_FALSE(folder->Remove("settings"));
    EXPECT_FALSE(folder->Exists("settings"));
}

TEST_P(DataFolderTest, RefusesNamesThatLeadOutside) {
    std::filesystem::create_directories(place);
    std::ofstream(place / "secret") << "x";
    for (const std::string name : {"../secret", "a/../../secret", "/etc/hostname", "", ".", "a//b", "a/"}) {
        EXPECT_FALSE(folder->Write(name, "x")) << name;
        EXPECT_FALSE(folder->Read(name)) << name;
        EXPECT_FALSE(folder->Remove(name)) << name;
    }
    EXPECT_THAT(folder->List(".."), IsEmpty());
    EXPECT_TRUE(std::filesystem::exists(place / "secret"));
}

TEST(DiskFolder, WritesAsideAndKeepsSecretsToTheOwner) {
    const TempFolder home;
    const std::filesystem::path place = home.Path() / "data";
    const auto folder = MakeDiskFolder(place);
    EXPECT_TRUE(folder->Write("token", "old"));
    std::filesystem::create_directories(place / "token.aside~/in the way");
    EXPECT_FALSE(folder->Write("token", "new"));
    EXPECT_EQ(folder->Read("token"), "old");
    EXPECT_THAT(folder->List(), ElementsAre("token"));

    std::filesystem::remove_all(place / "token.aside~");
    EXPECT_TRUE(folder->Write("token", "new", Privacy::OwnerOnly));
    struct stat status{};
    ASSERT_EQ(stat((place / "token").c_str(), &status), 0);
    EXPECT_EQ(status.st_mode & 0777, 0600u);
}

} // namespace engine
