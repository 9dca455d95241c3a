/*
 * Follows the running engine from one component and, whenever the screen has been calm for some
 * frames, starts a routine that measures the labels and sprites in view. What it sees and what it
 * suspects are reduced to hashes, and only something new to the album leads to a picture, a line
 * in the index and notes on its faults. The hashes are kept as directories beside the pictures, so
 * runs that share a folder also share what they have seen.
 */
#include "tests/game/support/WindowAlbum.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/pictures/ImageFile.h"
#include "engine/platform/Http.h"
#include "engine/platform/Rects.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/Touch.h"
#include "engine/ui/drawing/Layers.h"
#include "engine/ui/text/TextLayout.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

#include <algorithm>
#include <fstream>
#include <regex>
#include <set>

namespace inn {

namespace {

struct ShownText {
    const Label* Source;
    Rect Whole;  // its glyphs, in pixels
    Rect Inside; // what its panel lets through of them
};

// Counters and clocks change all the time, so digits are dropped before sights are compared: "Gold
// 120" and "Gold 7" both become "Gold ".
std::string WithoutNumbers(std::string text) {
    std::erase_if(text, [](char c) { return c >= '0' && c <= '9'; });
    return text;
}

std::string PathOf(const Widget& widget) {
    return widget.Owner().Parent()->Name() + "/" + widget.Owner().Name();
}

std::string Quoted(const Label& label) {
    std::string text = label.Text;
    std::ranges::replace(text, '\n', '|');
    return PathOf(label) + " \"" + text + '"';
}

ShownText Measure(const Label& label, const Plane& plane, const Rect& clip) {
    // The alignment shares out the space that the text leaves: in an area 100 wide, a text 40 wide
    // with a share of 0.5 starts at 30.
    const Vec2 corner = label.Area().Min + (label.Area().Size() - label.TextSize()) * ShareOf(label.Align);
    const Rect whole = plane.BoundsOf({corner, corner + label.TextSize()});
    return {&label, whole, Overlap(whole, clip)};
}

bool HasLongNumber(const std::string& text) {
    static const std::regex fourDigits("[0-9]{4}");
    return std::regex_search(text, fourDigits);
}

// Empty where nothing is wrong.
std::string FaultOf(const ShownText& shown) {
    const Label& label = *shown.Source;
    // The text is laid out twice, within the label's limits and without them. Fewer glyphs then
    // mean that some were dropped, and a smaller font that it had to shrink. The first fault found
    // is the only one returned.
    const TextLayout fitted(
        {label.Text, label.HasTags, label.Font, label.FontSize, label.Size, label.Align, label.MaxLines});
    const TextLayout unbounded({label.Text, label.HasTags, label.Font, label.FontSize});
    if (label.Text.starts_with('@') || label.Text.find_first_of("{_") != std::string::npos)
        return "not filled in";
    // Tags go first, so that the digits of a colour do not count. Then "1234" is found, but
    // "1,234" is not.
    if (HasLongNumber(BBCodeProcedure::RemoveBBCode(label.Text)))
        return "a number without its marks";
    if (fitted.Glyphs().size() < unbounded.Glyphs().size())
        return "cut";
    // Only the width counts, with two pixels of slack: of a text 100 wide, 98 visible pixels will
    // do and 97 will not.
    if (shown.Inside.Size().x < shown.Whole.Size().x - 2)
        return "over the edge";
    if (fitted.FontSize() < 0.72f * unbounded.FontSize())
        return "shrunk to " + std::to_string(static_cast<int>(fitted.FontSize()));
    return {};
}

// Some contact is allowed. With heights of 20 and 30, the visible parts must share more than 3
// pixels in width and more than 8 in height.
bool Collide(const ShownText& a, const ShownText& b) {
    const Vec2 common = Overlap(a.Inside, b.Inside).Size();
    return common.x > 3 && common.y > 0.4f * std::min(a.Whole.Size().y, b.Whole.Size().y);
}

// They go on unseen. Returns their sizes.
std::vector<std::pair<Ref<Object>, Vec3>> HideFingerSparkles() {
    std::vector<std::pair<Ref<Object>, Vec3>> hidden;
    for (const Object* const root : Engine::Current().Roots())
        for (const Ref<Object>& sparkles : root->FindAll("fx_touch_main", Match::Prefix)) {
            hidden.emplace_back(sparkles, sparkles->LocalScale());
            sparkles->SetLocalScale(Vec3(0));
        }
    return hidden;
}

class WindowAlbum : public Component {
public:
    std::filesystem::path Folder;

    void OnAfterUpdate() override {
        const Ref<UiWindow> now =
            MainUiConnector::Instance ? MainUiConnector::Instance->WindowStack->Peek() : nullptr;
        // Any of these starts the count again, so a window is not looked at while it changes, is
        // touched or waits for an answer.
        const bool isBusy = now != top || !Touches().Input().Fingers.empty() ||
                            Engine::Current().Platform().Http->Outstanding() > 0;
        top = now;
        calmFrames = isBusy ? 0 : calmFrames + 1;
        // Undisturbed, it looks at frames 2, 20, 59, 119 and so on, which also catches what
        // appears late.
        if (calmFrames == 2 || calmFrames == 20 || calmFrames % 60 == 59)
            Start(Look());
    }

private:
    Routine Look() {
        Screen& screen = *Engine::Current().Platform().Screen;
        // "Shop(Clone)" gives "Shop". Without a parenthesis find returns npos, and substr then
        // takes the whole name.
        const std::string window =
            top ? top->Owner().Name().substr(0, top->Owner().Name().find('(')) : "Scene";
        std::vector<std::string> sights, faults;
        Inspect(sights, faults);
        // Asking also marks a sight as seen. The window's name is part of it, so the same label
        // counts anew in another window.
        std::erase_if(sights, [&](const std::string& sight) { return !IsNew(window + sight); });
        std::erase_if(faults, [&](const std::string& fault) { return !IsNew(window + fault); });
        if (sights.empty() && faults.empty())
            co_return;

        const auto hidden = HideFingerSparkles();
        // The screen may be one that draws nothing, so it is made to draw for this picture and is
        // set back afterwards. Reading waits for the end of the frame, when all of it is drawn.
        const bool wasWatched = screen.Draws();
        screen.SetWatched(true);
        co_await EndOfFrame();
        const std::string file = FreeName(window);
        std::ofstream(Folder / file, std::ios::binary) << EncodePng(screen.Read());
        screen.SetWatched(wasWatched);
        // A sparkle may have gone during the wait, which leaves its Ref empty.
        for (const auto& [sparkles, size] : hidden)
            if (sparkles)
                sparkles->SetLocalScale(size);
        std::ofstream(Folder / "index.txt", std::ios::app) << file << ' ' << sights.size() << '\n';
        std::ofstream notes(Folder / "faults.txt", std::ios::app);
        for (const std::string& fault : faults)
            notes << file << ": " << fault << '\n';
    }

    // The top window and all that is drawn above it.
    void Inspect(std::vector<std::string>& sights, std::vector<std::string>& faults) const {
        const Layers layers;
        std::vector<ShownText> texts;
        // Without a window everything counts. Otherwise the flag stays set from the first widget
        // of the top window on, and the check for it comes first so that a null top is not
        // followed.
        bool isInView = !top;
        for (const ShownWidget& shown : layers.Widgets()) {
            isInView = isInView || shown.Widget->Owner().IsInside(top->Owner());
            if (!isInView || shown.Shade.A < 0.5f)
                continue;
            if (const Sprite* const sprite = dynamic_cast<const Sprite*>(shown.Widget)) {
                if (!sprite->Name.empty() && sprite->NaturalSize() == Vec2(0))
                    faults.push_back("unknown sprite " + PathOf(*sprite) + " " + sprite->Name);
            } else if (const Label* const label = dynamic_cast<const Label*>(shown.Widget);
                       label && !label->Text.empty()) {
                const ShownText text = Measure(*label, shown.Plane, layers.ClipOf(shown.Place));
                if (IsEmpty(text.Inside))
                    continue;
                sights.push_back(WithoutNumbers(PathOf(*label)) + label->Caption());
                if (const std::string fault = FaultOf(text); !fault.empty())
                    faults.push_back(fault + " " + Quoted(*label));
                // The label joins the list only after this loop, so each pair is compared once and
                // no label with itself.
                for (const ShownText& other : texts)
                    if (top && Collide(text, other))
                        faults.push_back("overlap " + Quoted(*label) + " and " + Quoted(*other.Source));
                texts.push_back(text);
            }
        }
    }

    // To this album, whichever run came across it. It is new only once.
    bool IsNew(const std::string& sight) {
        const std::size_t hash = std::hash<std::string>()(WithoutNumbers(sight));
        // The set spares the disk a second question in this run. create_directories is true only
        // for the run that really made the directory, so of several at once just one finds the
        // sight new.
        return known.insert(hash).second &&
               std::filesystem::create_directories(Folder / "seen" / std::to_string(hash));
    }

    std::string FreeName(const std::string& window) const {
        for (int number = 1;; ++number)
            if (const std::string name = window + "-" + std::to_string(number) + ".png";
                !std::filesystem::exists(Folder / name))
                return name;
    }

    Ref<UiWindow> top;
    int calmFrames = 0;
    std::set<std::size_t> known;
};
BINDABLE(WindowAlbum, Component);

} // namespace

void KeepWindowAlbum(const std::filesystem::path& folder) {
    Object& holder = Object::Make("WindowAlbum");
    holder.KeepAcrossScenes();
    // The folder can be set after adding, since nothing uses it before the first look.
    holder.Add<WindowAlbum>().Folder = folder;
}

} // namespace inn
