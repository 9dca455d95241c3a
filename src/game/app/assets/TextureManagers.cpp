/*
 * Loads pictures for widgets and gives them back later. A load is entered in the pending list,
 * which windows can wait on; then the picture goes on the widget and the one set before it is
 * released. One shared record holds the type and name of the last picture, and the type decides
 * whether it is unloaded at once or kept in the removal pool until ReleaseAll.
 */
#include "app/assets/TextureManagers.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/assets/AssetManagers.h"
#include "app/assets/ResourceManager.h"
#include "data/SpecManagers.h"
#include "data/presentation/AssetSpecManagers.h"

#include <stdexcept>

namespace inn {

namespace {

void Need(const Ref<PictureWidget>& uiTexture) {
    if (!uiTexture)
        throw std::invalid_argument("Null texture detected");
}

std::shared_ptr<const Picture> LoadAnnounced(const std::string& assetName) {
    TextureResourceAllocationPendingList& pending = *Game().TextureResourceAllocationPendingList;
    std::shared_ptr<const Picture> picture;
    pending.ReserveAllocation(assetName);
    Guarded("Loading a picture", [&] { picture = AssetResourceLoader::LoadTexture(assetName); });
    pending.RemoveReservation(assetName); // in any case, or no window would open again
    return picture;
}

void Show(PictureWidget& widget, std::shared_ptr<const Picture> picture, UITextureType type,
          std::string_view name) {
    // The new picture is on the widget before the last one is given back: if both are the same
    // asset, the widget still holds it and it stays loaded. SetResource comes last, because
    // ReleaseResource clears the record.
    widget.Picture = std::move(picture);
    UITextureExtension::ReleaseResource();
    UITextureExtension::SetResource(type, name);
}

// Loading and unloading both take their asset name from here, so that they mean the same asset.
std::string AssetNameOfTexture(std::string_view textureName) {
    return ResourceManager::GetTextureAssetName(Specs().TextureSpec->GetTextureName(textureName));
}

} // namespace

// --- Reservations

void TextureResourceAllocationPendingList::ReserveAllocation(std::string_view assetName) {
    ++reservationMap[std::string(assetName)];
}

void TextureResourceAllocationPendingList::RemoveReservation(std::string_view assetName) {
    // A name reserved twice counts 2 and needs two removals. At 0 the entry must go, because
    // WaitForAllAllocationDone looks only at whether the map is empty. An unknown name is ignored.
    if (const auto found = reservationMap.find(assetName);
        found != reservationMap.end() && --found->second <= 0)
        reservationMap.erase(found);
}

Routine TextureResourceAllocationPendingList::WaitForAllAllocationDone() {
    co_await Until([this] { return reservationMap.empty(); });
}

void TextureResourceCacheRemoveReservationPool::ReleaseAll() { Game().Start(ReleaseNextFrame()); }

Routine TextureResourceCacheRemoveReservationPool::ReleaseNextFrame() {
    co_await NextFrame();
    // The set is emptied in the same step, so a name reserved later waits for the next ReleaseAll.
    // One reserved during the frame just waited for still goes now.
    for (const std::string& assetName : std::exchange(reserved, {}))
        AssetResourceLoader::UnloadAsset(assetName);
}

// --- Icons

Routine IconResourceManager::SetTextureCoroutine(Ref<PictureWidget> uiTexture,
                                                 std::string textureName) const {
    Need(uiTexture);
    while (!SceneObjects().ResourceManager->LoadPatchDone)
        co_await Seconds(0.1);
    // Checked again, as the widget can go during the wait.
    if (uiTexture)
        Show(*uiTexture, LoadAnnounced(ResourceManager::GetAssetName(textureName)), kind, textureName);
}

void IconResourceManager::UnloadTexture(std::string_view textureName) const {
    const std::string assetName = ResourceManager::GetAssetName(textureName);
    if (kind == UITextureType::SkillIcon)
        AssetResourceLoader::UnloadAsset(assetName);
    else
        Game().TextureResourceCacheRemoveReservationPool->ReserveRelease(assetName);
}

// --- Large pictures

Routine TextureResourceManager::SetTextureCoroutine(Ref<PictureWidget> uiTexture, std::string textureName) {
    Need(uiTexture);
    // Lives as long as this routine, so it is still there when GetTextureCoroutine fills it a
    // frame later.
    TextureContainer container;
    co_await GetTextureCoroutine(&container, textureName);
    if (uiTexture)
        Show(*uiTexture, container.Texture, UITextureType::Texture, textureName);
}

Routine TextureResourceManager::GetTextureCoroutine(TextureContainer* container, std::string textureName) {
    const auto picture = LoadAnnounced(AssetNameOfTexture(textureName));
    co_await NextFrame();
    container->Texture = picture;
}

void TextureResourceManager::UnloadTexture(std::string_view textureName) {
    AssetResourceLoader::UnloadAsset(AssetNameOfTexture(textureName));
}

// --- The picture that was set last

void UITextureResourceManager::SetResource(UITextureType newType, std::string_view name) {
    // Overwrites the record without giving anything back, so ReleaseResource has to come first, as
    // in Show.
    type = newType;
    textureName = name;
}

void UITextureResourceManager::ReleaseResource() {
    if (type == UITextureType::Invalid || textureName.empty())
        return;
    if (type == UITextureType::Texture)
        TextureResourceManager::UnloadTexture(textureName);
    else
        IconResourceManager(type).UnloadTexture(textureName);
    // Cleared so that a second release does nothing.
    SetResource(UITextureType::Invalid, "");
}

void UITextureExtension::SetResource(UITextureType type, std::string_view textureName) {
    Game().UITextureResourceManager->SetResource(type, textureName);
}

void UITextureExtension::ReleaseResource() { Game().UITextureResourceManager->ReleaseResource(); }

} // namespace inn
