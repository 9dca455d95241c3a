// A text in UTF-8 that knows whether it is missing.
//
// The server and the saved files tell a missing text (null) from an empty one. Everything
// that reads a text may ignore the difference: a missing one reads as empty and equals it.
#pragma once

#include <compare>
#include <functional>
#include <ostream>
#include <string>
#include <string_view>
#include <utility>

namespace engine {

class Text {
public:
    Text() = default;
    Text(std::string value) : value(std::move(value)), present(true) {}
    Text(std::string_view value) : value(value), present(true) {}
    Text(const char* value) : value(value ? value : ""), present(value != nullptr) {}

    bool IsMissing() const { return !present; }
    bool IsEmpty() const { return value.empty(); }
    std::size_t Size() const { return value.size(); }
    const std::string& Value() const { return value; }

    operator const std::string&() const { return value; }
    operator std::string_view() const { return value; }

    Text& operator+=(std::string_view more) {
        value += more;
        present = true;
        return *this;
    }

    friend bool operator==(const Text& a, const Text& b) { return a.value == b.value; }
    friend auto operator<=>(const Text& a, const Text& b) { return a.value <=> b.value; }
    friend bool operator==(const Text& a, std::string_view b) { return a.value == b; }
    friend bool operator==(const Text& a, const std::string& b) { return a.value == b; }
    friend bool operator==(const Text& a, const char* b) { return a.value == b; }
    friend std::string operator+(const Text& a, std::string_view b) { return a.value + std::string(b); }
    friend std::string operator+(std::string_view a, const Text& b) { return std::string(a) + b.value; }
    friend std::string operator+(const Text& a, const Text& b) { return a.value + b.value; }
    friend std::ostream& operator<<(std::ostream& out, const Text& text) { return out << text.value; }

private:
    std::string value;
    bool present = false;
};

} // namespace engine

template <> struct std::hash<engine::Text> {
    std::size_t operator()(const engine::Text& text) const noexcept {
        return std::hash<std::string_view>{}(text);
    }
};
