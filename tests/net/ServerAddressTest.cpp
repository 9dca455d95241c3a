#include "net/ServerAddress.h"

#include <gtest/gtest.h>

namespace inn {

TEST(ServerAddress, LeavesThisMachineOnlyInSecret) {
    const std::pair<const char*, const char*> cases[] = {
        {"chat.example.org:8000", "https://chat.example.org:8000"},
        {"127.0.0.1:7780", "http://127.0.0.1:7780"},
        {"localhost", "http://localhost"},
        {"[::1]:80", "http://[::1]:80"},
        {"127.0.0.1.example.org", "https://127.0.0.1.example.org"},
        {"localhost.example.org/x", "https://localhost.example.org/x"},
        {"http://chat.example.org", "http://chat.example.org"},
        {"https://127.0.0.1", "https://127.0.0.1"},
    };
    for (const auto& [setting, address] : cases)
        EXPECT_EQ(ServerAddress(setting), address);
}

} // namespace inn
