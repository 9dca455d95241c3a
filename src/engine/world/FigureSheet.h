// All pictures of one figure, by pose. They are loaded with the sheet, so that none holds up a frame.
//
// All sheets have one scale: who is drawn smaller is smaller. Shadows that the art has are taken out.
#pragma once

#include "engine/pictures/ArtMap.h"
#include "engine/pictures/PicturePages.h"

namespace engine {

struct FigureFrame {
    PicturePages::Place Picture;
    PicturePages::Place Shape; // the same in white
    Rect Area;                 // in units, around the point on the floor below the figure
};

class FigureSheet : public Resource {
public:
    // Those of the pose that begins the clip's name; none where the figure has no such pictures.
    std::span<const FigureFrame> Frames(std::string_view clip) const;
    // A plain shape for a figure without art.
    const FigureFrame& Standing() const { return standing; }
    // Of the standing figure, in units.
    float Height() const { return height; }

    static std::shared_ptr<FigureSheet> Read(Resources& files, std::string_view name);

private:
    struct Pose {
        std::string Name;
        std::vector<FigureFrame> Frames;
    };

    FigureFrame standing;
    std::vector<Pose> poses;
    float height = 0;
};

} // namespace engine
