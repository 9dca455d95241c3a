/*
 * Joins the parts of the art mapping into lists of names and answers lookups from them. Read adds
 * the parts first and sorts the lists afterwards, because a lookup goes down a list and stops at
 * the first name that fits. The file of that entry is then searched for in the installed folders,
 * and the result is a changed copy. Poses builds on such a copy: it needs the path that Figure has
 * filled in.
 */
#include "engine/pictures/ArtMap.h"

#include "engine/core/Log.h"
#include "engine/platform/PixelUnits.h"
#include "engine/records/Derive.h"
#include "engine/records/JsonValue.h"

#include <algorithm>
#include <fstream>

DESCRIBE(engine::PictureArt);
DESCRIBE(engine::FigureArt);
DESCRIBE(engine::SoundArt);

namespace engine {

namespace {

template <class Entry> Entry ReadEntry(const JsonValue& json) {
    // An entry written as plain text is short for an object with nothing but a File.
    if (json.Type() != JsonValue::Kind::Text)
        return json.As<Entry>();
    Entry entry;
    entry.File = json.As<std::string>();
    return entry;
}

// The same on every machine, so that a name always chooses the same file.
std::uint32_t HashOf(std::string_view text) {
    std::uint32_t hash = 2166136261;
    // The cast matters where char is signed: bytes above 127 would be sign-extended and give
    // another hash there.
    for (const char c : text)
        hash = (hash ^ static_cast<unsigned char>(c)) * 16777619;
    return hash;
}

// Exact names, then patterns, the longest first.
template <class Names> void SortByWeight(Names& names) {
    // "icon_potion_*" stands before "icon_*", so the closer pattern wins. The sort must be stable:
    // of two equal names the one added first stays in front, and Poses relies on that.
    std::ranges::stable_sort(names, [](const auto& a, const auto& b) {
        const bool isPatternA = a.first.find('*') != std::string::npos;
        const bool isPatternB = b.first.find('*') != std::string::npos;
        return isPatternA != isPatternB ? isPatternB : a.first.size() > b.first.size();
    });
}

} // namespace

std::shared_ptr<ArtMap> ArtMap::Read(Resources& resources, std::string_view path) {
    auto map = std::make_shared<ArtMap>();
    ArtFiles own;
    own.AddFolder(resources.Content());
    // Content comes first, so its files win over those of the folders that the parts add.
    map->files.AddFolder(resources.Content());
    // The parts come sorted by file name, which also settles the order of their folders and of
    // equal names.
    for (const auto& part : own.Matching(std::string(path) + "/*.json")) {
        std::ifstream file(part, std::ios::binary);
        const std::string text{std::istreambuf_iterator<char>(file), {}};
        Guarded(part.string(), [&] { map->Add(JsonValue::Parse(text)); });
    }
    SortByWeight(map->pictures);
    SortByWeight(map->figures);
    SortByWeight(map->sounds);
    SortByWeight(map->poses);
    return map;
}

void ArtMap::Add(const JsonValue& part) {
    for (const JsonValue& folder : part["Folders"].Items())
        files.AddFolder(folder.As<std::string>());
    // The top byte is cleared because the recolouring compares shades with a pixel's colour
    // without its alpha.
    for (const auto& [name, shades] : {std::pair("TeamShades", &teamShades), {"HairShades", &hairShades}})
        for (const JsonValue& shade : part[name].Items())
            shades->push_back(PixelOf(ColourFromText(shade.As<std::string>())) & 0x00FFFFFF);
    for (const auto& [name, json] : part["Pictures"].Members())
        pictures.emplace_back(name, ReadEntry<PictureArt>(json));
    for (const auto& [name, json] : part["Figures"].Members())
        figures.emplace_back(name, ReadEntry<FigureArt>(json));
    for (const auto& [name, json] : part["Sounds"].Members())
        sounds.emplace_back(name, ReadEntry<SoundArt>(json));
    for (const auto& [name, json] : part["Poses"].Members())
        poses.emplace_back(name, json.As<std::vector<std::string>>());
}

template <class Entry> std::optional<Entry> ArtMap::Find(const Names<Entry>& names, std::string_view name,
                                                         std::string_view ending) const {
    // The first name that fits decides, even if its file is not installed: the entry then comes
    // back with an empty File, and later patterns are not tried.
    for (const auto& [pattern, known] : names) {
        const auto star = FitsPattern(name, pattern);
        if (!star)
            continue;
        Entry entry = known;
        if (entry.File.ends_with(".svg")) // a drawing of our own
            ending = "";
        // For "icon_potion_red", the pattern "icon_potion_*" with the file "items/potion-*.png"
        // first looks for "items/potion-red.png", and only then for any "items/potion-*.png".
        std::string sameText = entry.File;
        if (const auto place = sameText.find('*'); place != std::string::npos)
            sameText.replace(place, 1, *star);
        auto found = files.Matching(sameText + std::string(ending));
        if (found.empty())
            found = files.Matching(entry.File + std::string(ending));
        // A hash of 7 with three files takes index 1. The choice holds as long as the same files
        // are found; one more can move it.
        entry.File = found.empty() ? "" : found[HashOf(name) % found.size()].string();
        return entry;
    }
    return std::nullopt;
}

std::optional<PictureArt> ArtMap::Picture(std::string_view name) const { return Find(pictures, name, ""); }
std::optional<FigureArt> ArtMap::Figure(std::string_view name) const { return Find(figures, name, ".png"); }
std::optional<SoundArt> ArtMap::Sound(std::string_view name) const {
    // A substitute may have its own substitute, so the lookup repeats until a file is found or no
    // further name is given. Such a chain must not lead back to itself.
    const auto sound = Find(sounds, name, "");
    return sound && sound->File.empty() && !sound->Instead.empty() ? Sound(sound->Instead) : sound;
}

std::vector<std::string> ArtMap::FilesLike(const std::string& pattern) const {
    const auto found = files.Matching(pattern);
    return {found.begin(), found.end()};
}

std::vector<ArtMap::Pose> ArtMap::Poses(const FigureArt& figure) const {
    if (figure.File.empty())
        return {};
    Names<std::vector<std::string>> all;
    // The figure's own poses go in before the shared ones. The stable sort keeps that order
    // between equal names, so its own endings are the ones used below.
    for (const auto& [name, endings] : figure.Poses) {
        all.emplace_back(name, std::vector<std::string>());
        for (const Text& ending : endings)
            all.back().second.emplace_back(ending);
    }
    all.insert(all.end(), poses.begin(), poses.end());
    SortByWeight(all);

    // The path without its extension: "/art/orc.png" gives "/art/orc", and the ending "-idle-#"
    // makes "/art/orc-idle-#.png". Joining an absolute path to a folder yields that path alone, so
    // the search stays beside the figure's file.
    const std::string start = figure.File.substr(0, figure.File.rfind('.'));
    std::vector<Pose> found;
    for (const auto& [name, endings] : all) {
        // A pose already listed hides later ones of its name, even when no files were found for
        // it.
        if (std::ranges::find(found, name, &Pose::Name) != found.end())
            continue;
        Pose& pose = found.emplace_back(name);
        for (const std::string& ending : endings)
            if (pose.Files.empty())
                pose.Files =
                    FilesLike((ending.find('/') == std::string::npos ? start : "") + ending + ".png");
    }
    return found;
}

std::shared_ptr<const ArtMap> Art() { return Files().Load<ArtMap>("Art"); }

} // namespace engine
