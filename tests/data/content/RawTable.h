// A design table of the game as it is written: cells by title, without types.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

struct RawTable {
    using Cells = std::vector<std::string>;

    Cells Titles;
    std::vector<Cells> Rows;

    explicit RawTable(std::string_view text) {
        while (!text.empty()) {
            Rows.push_back(Split(text.substr(0, text.find('\n'))));
            text.remove_prefix(std::min(text.size(), text.find('\n') + 1));
        }
        if (!Rows.empty()) {
            Titles = Rows.front();
            Rows.erase(Rows.begin());
        }
    }

    // In rows that end early, missing cells are empty.
    const std::string& Cell(const Cells& row, std::string_view title) const {
        static const std::string none;
        const std::size_t column = std::ranges::find(Titles, title) - Titles.begin();
        return column < row.size() ? row[column] : none;
    }

private:
    static Cells Split(std::string_view line) {
        Cells cells(1);
        for (const char c : line) {
            if (c == ',')
                cells.emplace_back();
            else if (c != '\r')
                cells.back() += c;
        }
        return cells;
    }
};

} // namespace inn
