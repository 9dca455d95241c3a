// Loads of pictures that take a frame or more. A window waits for those that are under way before it appears.
// To put a picture that a table names on a widget, see Textures.h.
//
// The routines that do so too count it as given back once the next one is set. Faces, items, flags and logos
// then stay loaded until the last window has closed. A picture that is missing leaves an error in the log,
// and the widget shows nothing.
#pragma once

#include "engine/core/Routine.h"
#include "engine/pictures/Picture.h"
#include "engine/ui/PictureWidget.h"
#include "foundation/Names.h"

#include <functional>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>

namespace inn {

enum class UITextureType { FaceIcon, ItemIcon, SkillIcon, Texture, CountryFlag, GuildLogo, Invalid };

struct TextureContainer {
    std::shared_ptr<const Picture> Texture;
};

// The loads that are under way, counted by asset name.
class TextureResourceAllocationPendingList {
public:
    void ReserveAllocation(std::string_view assetName);
    void RemoveReservation(std::string_view assetName);
    Routine WaitForAllAllocationDone();

private:
    std::map<std::string, int, std::less<>> reservationMap;
};

// The pictures that are freed together, unless somebody shows them by then.
class TextureResourceCacheRemoveReservationPool {
public:
    void ReserveRelease(std::string_view assetName) { reserved.emplace(assetName); }
    void ReleaseAll(); // a frame later, when the window that showed them is gone

private:
    Routine ReleaseNextFrame();

    std::set<std::string> reserved;
};

// Banners, backgrounds and other large ones: what the texture table has for the reader's language. They
// come a frame later.
class TextureResourceManager {
public:
    // The container must outlive the routine.
    static Routine GetTextureCoroutine(TextureContainer* container, std::string textureName);
    static void UnloadTexture(std::string_view textureName);

    // --- Not used by the game yet
    static Routine SetTextureCoroutine(Ref<PictureWidget> uiTexture, std::string textureName);
};

// --- Not used by the game yet

// Faces, items, skills, flags or guild logos. They are on the widget within the call, once the title
// screen has the tables.
class IconResourceManager {
public:
    explicit IconResourceManager(UITextureType kind) : kind(kind) {}

    // Throws without a widget. One that goes meanwhile is left alone.
    Routine SetTextureCoroutine(Ref<PictureWidget> uiTexture, std::string textureName) const;
    void UnloadTexture(std::string_view textureName) const;

private:
    UITextureType kind;
};

// Remembers the picture that was set last, on whichever widget, and gives it back when the next one comes.
class UITextureResourceManager {
public:
    void SetResource(UITextureType type, std::string_view name);
    void ReleaseResource();

private:
    UITextureType type = UITextureType::Invalid;
    std::string textureName;
};

// The same for code that puts a picture on a widget by itself.
struct UITextureExtension {
    static void SetResource(UITextureType type, std::string_view textureName);
    static void ReleaseResource();
};

} // namespace inn
