// Numbers as files and tables write them, whatever the device's language: "-42", "+3", "0.25",
// "1e6". The number takes up the whole text.
#pragma once

#include "foundation/Names.h"

#include <charconv>
#include <string_view>
#include <system_error>

namespace inn {

// Where there is no such number, the value stays as it is and the answer says why.
template <class T> std::errc ReadNumber(std::string_view text, T& value) {
    if (text.starts_with('+') && !text.starts_with("+-"))
        text.remove_prefix(1);
    if (text.find_first_of("nN") != std::string_view::npos)
        return std::errc::invalid_argument; // "inf" and "nan" are words
    T read{};
    const char* const end = text.data() + text.size();
    const auto [rest, error] = std::from_chars(text.data(), end, read);
    if (error != std::errc())
        return error;
    if (rest != end)
        return std::errc::invalid_argument;
    value = read;
    return {};
}

} // namespace inn
