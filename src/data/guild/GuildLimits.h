// How much a guild may say of itself. Windows keep to it, and the server insists.
#pragma once

#include <algorithm>
#include <string_view>

namespace inn::GuildLimits {

// In UTF-16 units.
constexpr int NameLength = 24;
constexpr int TextLength = 100; // of description and notice

constexpr int RenameBlockDays = 30;

inline bool HasFewLines(std::string_view notice) { return std::ranges::count(notice, '\n') < 2; }

} // namespace inn::GuildLimits
