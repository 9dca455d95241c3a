// What stands for our names for pictures, figures and sounds: files of installed art packages, and
// how they are changed. Written in content/Art/*.json, which are read as one:
//
//     {"Pictures": {
//         "icon_gold": "items/gold-coins-medium.png",
//         "icon_potion_*": {"File": "items/potion-*.png", "Trim": true, "Size": 80}
//     }}
//
// A "*" in a name stands for any text. In a file's name it stands for the same text, or, where no
// such file exists, for any: one of the matching files is then chosen by the name, always the same
// one. Exact names go first, then the pattern that says most.
//
// A figure's files share the start of their names; the "Poses" say what follows it in each pose.
//
// Files are looked for below the "Folders", in their order. Neither a missing folder nor a missing
// file is an error: plain shapes and silence take their place.
#pragma once

#include "engine/pictures/ArtFiles.h"
#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "engine/resources/Resources.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class JsonValue;

// A picture: which part of which file, and its changes.
struct PictureArt {
    std::string File;
    std::vector<int> Crop;   // left, top, width, height
    bool Trim = false;       // only the part that shows something
    std::string Team;        // in place of the art's magenta
    std::string Cloth;       // dyes dull, dark cloth in a painting
    bool IsGrey = false;     // without colours of its own
    std::string Tint;        // multiplied with all colours
    float Size = 0;          // the longer side, in units of the interface; 0: the file's own
    std::vector<int> Edges;  // left, top, right, bottom: keep their size when a frame is stretched
    bool Hexes = false;      // the file is a six-sided tile; the picture is a carpet of them
    bool IsPixelArt = false; // like a figure: square pixels, and no shadow of its own
};

// A figure: the start of its files' names, which the poses' endings complete.
struct FigureArt {
    std::string File;
    std::string Team;
    std::string Hair; // in place of the shades of hair
    std::string Tint;
    float Light = 1;  // so many times as bright as the art
    float Height = 0; // of the standing figure in units of the world; 0: by its pixels
    bool Flies = false;
    Map<Text, List<Text>> Poses; // its own endings for some poses; one with a "/" is a whole name
};

struct SoundArt {
    std::string File;
    float Volume = 1;
    std::string Instead; // the sound that takes its place where the file is not installed
};

class ArtMap : public Resource {
public:
    // The entry, its File now the full path, or empty where it is not installed. None for a name that
    // nothing stands for.
    std::optional<PictureArt> Picture(std::string_view name) const;
    std::optional<FigureArt> Figure(std::string_view name) const;
    std::optional<SoundArt> Sound(std::string_view name) const;

    struct Pose {
        std::string Name; // begins the names of its clips
        std::vector<std::string> Files;
    };
    // Those with the longest names first. The first ending that the figure has files for gives them all.
    std::vector<Pose> Poses(const FigureArt& figure) const;
    // Full paths, numbers in their order.
    std::vector<std::string> FilesLike(const std::string& pattern) const;

    // The colours that the art keeps for a team's own, dark to light, as bytes R G B 0.
    const std::vector<std::uint32_t>& TeamShades() const { return teamShades; }
    // Those that it has for hair and for nothing else beside it.
    const std::vector<std::uint32_t>& HairShades() const { return hairShades; }

    static std::shared_ptr<ArtMap> Read(Resources& files, std::string_view path);

private:
    template <class Entry> using Names =
        std::vector<std::pair<std::string, Entry>>; // those that say most first
    template <class Entry> std::optional<Entry> Find(const Names<Entry>& names, std::string_view name,
                                                     std::string_view ending) const;
    void Add(const JsonValue& part);

    ArtFiles files;
    std::vector<std::uint32_t> teamShades, hairShades;
    Names<PictureArt> pictures;
    Names<FigureArt> figures;
    Names<SoundArt> sounds;
    Names<std::vector<std::string>> poses;
};

// That of the running engine.
std::shared_ptr<const ArtMap> Art();

} // namespace engine
