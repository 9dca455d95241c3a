#include "engine/platform/Canvas.h"

#include <gtest/gtest.h>

namespace engine {

TEST(Canvas, StaysUprightInEveryWindow) {
    const struct {
        int Width, Height;
        CanvasPlace Canvas;
    } windows[] = {
        {720, 1280, {0, 0, 720, 1280}},   {1080, 2340, {0, 0, 1080, 2340}}, {1920, 1080, {656, 0, 607, 1080}},
        {800, 1000, {119, 0, 562, 1000}}, {360, 1040, {0, 100, 360, 840}},
    };
    for (const auto& window : windows)
        EXPECT_EQ(CanvasPlace::In(window.Width, window.Height), window.Canvas) << window.Width;
    EXPECT_EQ(CanvasPlace::In(1920, 1080).FromWindow({666, 1060}), Vec2(10, 20));
    EXPECT_EQ(CanvasPlace::In(360, 1040).FromWindow({10, 920}), Vec2(10, 20));
}

} // namespace engine
