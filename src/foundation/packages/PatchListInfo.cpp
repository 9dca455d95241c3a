/*
 * Turns a patch list into text and back. Serialize writes the revision, the folder and the entries
 * line by line; Parse splits the text into lines and each line at its double bars. A number that
 * cannot be read throws from Read, and Parse catches that and gives up the whole list.
 */
#include "foundation/packages/PatchListInfo.h"

#include "foundation/log/LoggerYelt.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/text/Unicode.h"

#include <stdexcept>

namespace inn {

namespace {

// The parts are views into the text, which must outlive them. Empty parts are kept: "||a||b||"
// gives "", "a", "b" and "", and an empty text gives one empty part.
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

template <class T> void Read(std::string_view text, T& number) {
    if (ReadNumber(text, number) != std::errc())
        throw std::invalid_argument("\"" + std::string(text) + "\" is no number of a patch list.");
}

} // namespace

std::string PatchInfo::CreatePatchInfoString(const PatchInfo& info) {
    return Format("||{0}||{1}||{2}||{3}||{4}||{5}||\n", info.Path, info.Extension, info.Crc,
                  info.FileNameInServer, info.FileSize, info.BuildTarget);
}

std::optional<PatchInfo> PatchInfo::CreatePatchInfoFromString(std::string_view data) {
    const auto parts = Split(data, "||");
    // A full line has seven separators and so eight parts, the first and last empty. Seven parts
    // already reach the target, so the closing bars may be missing.
    if (parts.size() < 7)
        return std::nullopt;
    PatchInfo info;
    info.Path = parts[1];
    info.Extension = parts[2];
    Read(parts[3], info.Crc);
    info.FileNameInServer = parts[4];
    Read(parts[5], info.FileSize);
    info.BuildTarget = parts[6];
    return info;
}

std::string PatchListInfo::Serialize() const {
    std::string text = Format("{0}\n{1}\n", Revision, PatchRootPath);
    // The entry ends its own line, so this adds a blank one, which Parse skips as no entry.
    for (const PatchInfo& info : PatchInfoList)
        text += PatchInfo::CreatePatchInfoString(info) + "\n";
    return text;
}

std::optional<PatchListInfo> PatchListInfo::Parse(std::string_view data) {
    const auto lines = Split(data, "\n");
    try {
        if (lines.size() < 2)
            throw std::invalid_argument("It has no second line.");
        PatchListInfo list;
        Read(Trim(lines[0]), list.Revision);
        list.PatchRootPath = Trim(lines[1]);
        // Starts at the second line, normally the folder; if that is already an entry, the folder
        // taken from it is replaced below.
        for (std::size_t at = 1; at < lines.size(); ++at) {
            const auto info = PatchInfo::CreatePatchInfoFromString(Trim(lines[at]));
            if (!info)
                continue;
            if (at == 1)
                list.PatchRootPath = "\\";
            list.PatchInfoList.push_back(*info);
        }
        return list;
    } catch (const std::invalid_argument& error) {
        LoggerYelt::Error("A patch list cannot be read. {0}", error.what());
        return std::nullopt;
    }
}

} // namespace inn
