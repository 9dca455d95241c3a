// All pictures of one figure, by clip. Each clip's are loaded when it is first shown.
#pragma once

#include "engine/pictures/ArtMap.h"
#include "engine/pictures/PicturePages.h"

#include <map>

namespace engine {

struct FigureFrame {
    PicturePages::Place Picture;
    PicturePages::Place Shape; // the same in white
    Rect Area;                 // in units, around the point on the floor below the figure
};

class FigureSheet : public Resource {
public:
    // At least one. A figure without art is a plain shape, one without frames for the clip stands.
    const std::vector<FigureFrame>& Frames(std::string_view clip) const;
    // Of the standing figure, in units.
    float Height() const { return height; }

    static std::shared_ptr<FigureSheet> Read(Resources& files, std::string_view name);

private:
    using Frameset = std::vector<FigureFrame>;

    Image Load(const std::string& file) const;
    FigureFrame Cut(const Image& image) const;

    std::shared_ptr<const ArtMap> map;
    FigureArt art;
    float height = 1.8f;
    float unitsInPixel = 1;
    float feet = 0; // pixels from the middle of each picture down to the floor
    // Several clips may show the same frames.
    mutable std::map<std::vector<std::string>, std::shared_ptr<const Frameset>> byFiles;
    mutable std::map<std::string, std::shared_ptr<const Frameset>, std::less<>> byClip;
};

} // namespace engine
