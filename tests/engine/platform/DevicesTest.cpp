#include "engine/platform/Devices.h"

#include "engine/platform/DataFolders.h"

#include <gmock/gmock.h>

#include <cstdlib>

namespace engine {

using testing::ElementsAre;

TEST(Devices, KeepTheirIdentifierWithTheirFiles) {
    const auto data = MakeMemoryFolder();
    const std::string first = HeadlessDevice(*data).Identifier();
    EXPECT_EQ(first.size(), 32u);
    EXPECT_EQ(MakeDesktop(*data)->Identifier(), first);
    EXPECT_NE(HeadlessDevice(*MakeMemoryFolder()).Identifier(), first);
}

TEST(Devices, OpenNothingButWebAddresses) {
    const auto data = MakeMemoryFolder();
    HeadlessDevice device(*data);
    for (const char* const address :
         {"https://example.org/a", "http://example.org", "file:///etc/passwd", "-v", ""})
        EXPECT_EQ(device.OpenAddress(address), std::string_view(address).starts_with("http")) << address;
    EXPECT_THAT(device.Opened(), ElementsAre("https://example.org/a", "http://example.org"));
}

TEST(Devices, SpeakTheSystemsLanguageUnlessTold) {
    const auto data = MakeMemoryFolder();
    const char* const before = std::getenv("LC_ALL");
    const std::string kept = before ? before : "";
    for (const auto& [locale, language] : {std::pair("ko_KR.UTF-8", "ko"), std::pair("ja", "ja"),
                                           std::pair("C", "en"), std::pair("C.UTF-8", "en")}) {
        setenv("LC_ALL", locale, 1);
        EXPECT_EQ(HeadlessDevice(*data).Language(), language) << locale;
    }
    EXPECT_EQ(HeadlessDevice(*data, "zh").Language(), "zh");
    before ? setenv("LC_ALL", kept.c_str(), 1) : unsetenv("LC_ALL");
}

} // namespace engine
