/*
 * Makes a renderer blink between its own look and an effect, ever faster, until isDone says stop.
 * Blink runs as a routine with its own copy of the control, so it does not need the caller's. It
 * loads the texture, lets BorrowedLook remember the old look, then swaps the two frame by frame.
 * ReleaseResources is a separate call, which the end of the routine does not make.
 */
#include "app/effects/WarmUpMaterialControl.h"

#include "app/assets/TextureManagers.h"
#include "engine/core/Time.h"
#include "engine/world/Figure.h"

#include <algorithm>

namespace inn {

namespace {

constexpr std::string_view mainTexture = "_MainTex";
constexpr Colour glow{1, 0.3f, 0.2f, 1};

// A renderer's own look, which it gets back however the routine ends. A figure has many frames, which no
// single picture can stand for: it glows instead.
class BorrowedLook {
public:
    explicit BorrowedLook(Renderer& renderer)
        : renderer(renderer), ownPicture(renderer.Material().Picture(mainTexture)),
          figure(As<Figure>(renderer)), ownTint(figure ? figure->Tint : Colour()) {}
    ~BorrowedLook() { Restore(); }

    void Show(const std::shared_ptr<const Picture>& picture) const { Set(picture, glow); }
    void Restore() const { Set(ownPicture, ownTint); }

private:
    void Set(const std::shared_ptr<const Picture>& picture, Colour tint) const {
        // A Ref is empty once its object has gone, so a look restored after the renderer's end
        // changes nothing.
        if (figure)
            figure->Tint = tint;
        else if (renderer)
            renderer->Material().Set(mainTexture, picture);
    }

    Ref<Renderer> renderer;
    std::shared_ptr<const Picture> ownPicture;
    Ref<Figure> figure;
    Colour ownTint;
};

} // namespace

Routine WarmUpMaterialControl::Blink(WarmUpMaterialControl control) {
    constexpr float shortest = 0.1f;
    const Ref<Object> named = control.actor->Owner().Find(control.prefabName);
    const Ref<Renderer> figure = (named ? *named : control.actor->Owner()).GetInChildren<Renderer>();
    TextureContainer effect;
    co_await TextureResourceManager::GetTextureCoroutine(&effect, control.textureName);
    // Built only after the wait, so what it remembers is the look right before the blinking.
    const BorrowedLook look(*figure);

    float length = 1, elapsed = 0;
    for (bool showsEffect = true; !control.isDone(); co_await NextFrame()) {
        if (elapsed >= length) {
            elapsed = 0;
            // The phases last 1, 0.5, 0.25, 0.125 and then 0.1 seconds each, beginning with the
            // effect.
            length = std::max(length / 2, shortest);
            showsEffect = !showsEffect;
        } else
            elapsed += Time().Delta();
        showsEffect ? look.Show(effect.Texture) : look.Restore();
    }
}

void WarmUpMaterialControl::ReleaseResources() const { TextureResourceManager::UnloadTexture(textureName); }

} // namespace inn
