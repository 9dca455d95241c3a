#include "foundation/packages/PatchListInfo.h"

#include "foundation/text/Format.h"

#include <charconv>
#include <stdexcept>

namespace inn {

namespace {

std::vector<std::string_view> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string_view> parts;
    for (std::size_t end = 0; end != text.npos; text.remove_prefix(end + separator.size())) {
        end = text.find(separator);
        parts.push_back(text.substr(0, end));
        if (end == text.npos)
            break;
    }
    return parts;
}

std::string_view Trim(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    const std::size_t start = text.find_first_not_of(blanks);
    return start == text.npos ? "" : text.substr(start, text.find_last_not_of(blanks) - start + 1);
}

template <class T> T ReadNumber(std::string_view text) {
    T number{};
    const char* const end = text.data() + text.size();
    if (const auto [rest, error] = std::from_chars(text.data(), end, number);
        error != std::errc() || rest != end)
        throw std::invalid_argument("\"" + std::string(text) + "\" is no number of a patch list.");
    return number;
}

} // namespace

std::string PatchInfo::CreatePatchInfoString(const PatchInfo& info) {
    return Format("||{0}||{1}||{2}||{3}||{4}||{5}||\n", info.Path, info.Extension, info.Crc,
                  info.FileNameInServer, info.FileSize, info.BuildTarget);
}

std::optional<PatchInfo> PatchInfo::CreatePatchInfoFromString(std::string_view data) {
    const auto parts = Split(data, "||");
    if (parts.size() < 7)
        return std::nullopt;
    PatchInfo info;
    info.Path = parts[1];
    info.Extension = parts[2];
    info.Crc = ReadNumber<std::uint32_t>(parts[3]);
    info.FileNameInServer = parts[4];
    info.FileSize = ReadNumber<std::int64_t>(parts[5]);
    info.BuildTarget = parts[6];
    return info;
}

std::string PatchListInfo::Serialize() const {
    std::string text = Format("{0}\n{1}\n", Revision, PatchRootPath);
    for (const PatchInfo& info : PatchInfoList)
        text += PatchInfo::CreatePatchInfoString(info) + "\n";
    return text;
}

std::optional<PatchListInfo> PatchListInfo::Parse(std::string_view data) {
    const auto lines = Split(data, "\n");
    if (lines.size() < 2)
        return std::nullopt;
    try {
        PatchListInfo list;
        list.Revision = ReadNumber<std::int64_t>(Trim(lines[0]));
        list.PatchRootPath = Trim(lines[1]);
        for (std::size_t at = 1; at < lines.size(); ++at) {
            const auto info = PatchInfo::CreatePatchInfoFromString(Trim(lines[at]));
            if (!info)
                continue;
            if (at == 1)
                list.PatchRootPath = "\\";
            list.PatchInfoList.push_back(*info);
        }
        return list;
    } catch (const std::invalid_argument&) {
        return std::nullopt;
    }
}

} // namespace inn
