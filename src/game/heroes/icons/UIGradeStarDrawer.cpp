#include "heroes/icons/UIGradeStarDrawer.h"

#include "constants/Names.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "heroes/icons/HeroSpriteNames.h"

namespace inn {

BINDABLE(UIGradeStarDrawer, Component, StarSpriteObject, MaxWidth);

void UIGradeStarDrawer::UpdateFrom(int starCount, const HeroSpec& spec) {
    Clear();
    StarSpriteObject->Name = HonorHeroDataProcedure::IsHonorHero(spec)
                                 ? ClientConstants::UI_SpriteName_HonorStar
                                 : ClientConstants::UI_SpriteName_NormalStar;
    const int gaps = starCount - 1;
    float step = StarSpriteObject->Size.x;
    float span = step * static_cast<float>(gaps);
    if (gaps > 0 && span > static_cast<float>(MaxWidth)) {
        span = static_cast<float>(MaxWidth);
        step = static_cast<float>(MaxWidth / gaps);
    }
    for (int place = 0; place < starCount; ++place) {
        const Ref<Object> star = prevUsedObject.emplace_back(Instantiate(StarSpriteObject->Owner(), Owner()));
        star->SetLocalScale({1, 1, 1});
        star->SetLocalPosition({step * static_cast<float>(place) - span / 2, 0, 0});
        star->SetActive(true);
    }
}

void UIGradeStarDrawer::Clear() {
    for (const Ref<Object>& star : std::exchange(prevUsedObject, {}))
        if (star)
            star->DestroyNow();
}

} // namespace inn
