/*
 * Makes standard icons under the places that a template offers, one for a single holder or one per
 * place for a row. Whichever comes first, OnCreate or a request for the icons, creates them, and
 * later requests return the same ones.
 */
#include "ui/icons/StandardIconHolders.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "heroes/icons/HeroStandardIconControl.h"

namespace inn {

BINDABLE(StandardIconDefaultHolder, Component, IconType, IsUpdatingStateLabelForHero);
BINDABLE(StandardIconDefaultHolders, Component, IconType, IconHolders);

StandardIconHandler& StandardIconCache::CreateIconObjectUnder(Object& parent) {
    return *Instantiate<StandardIconHandler>("UI2/StandardIcon", parent);
}

StandardIconHandler& StandardIconDefaultHolder::Icon() {
    if (!RealIconData) {
        RealIconData = &StandardIconCache::CreateIconObjectUnder(Owner());
        RealIconData->SetIconType(IconType);
        if (IsUpdatingStateLabelForHero)
            RealIconData->HeroStateLabelControl->SetUpdatingStateLabelForHero();
    }
    return *RealIconData;
}

const std::vector<Ref<StandardIconHandler>>& StandardIconDefaultHolders::Icons() {
    if (!icons.empty())
        return icons;
    // Places named by the template win. Otherwise the direct children are taken, once, so children
    // added later get no icon.
    if (IconHolders.empty())
        IconHolders.assign(Owner().Children().begin(), Owner().Children().end());
    for (const Ref<Object>& holder : IconHolders)
        icons.emplace_back(StandardIconCache::CreateIconObjectUnder(*holder))->SetIconType(IconType);
    return icons;
}

void StandardIconDefaultHolders::Clear() {
    // Keeps the icons with their kind and click handlers, and only empties them.
    for (const Ref<StandardIconHandler>& icon : Icons())
        icon->ClearAndShowBaseBackgroundImage();
}

void StandardIconDefaultHolders::ShowFirst(std::size_t count) {
    // IconHolders may be empty until the icons are made, so that comes first. A count above the
    // number of places shows them all.
    Init();
    for (std::size_t place = 0; place < IconHolders.size(); ++place)
        IconHolders[place]->SetActive(place < count);
}

void StandardIconDefaultHolders::SetClickHandler(const StandardIconHandler::ClickHandler& handler) {
    for (const Ref<StandardIconHandler>& icon : Icons())
        icon->SetClickHandler(handler);
}

void StandardIconDefaultHolders::SetBedroomBuffPresentationEnabled(bool enabled) {
    for (const Ref<StandardIconHandler>& icon : Icons())
        icon->HeroIconControl->SetBedroomBuffPresentationEnabled(enabled);
}

} // namespace inn
