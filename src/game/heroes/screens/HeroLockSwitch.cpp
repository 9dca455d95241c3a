#include "heroes/screens/HeroLockSwitch.h"

#include "app/GameInstance.h"
#include "heroes/HeroData.h"
#include "net/NetworkAPI.h"
#include "wire/Heroes.h"

namespace inn {

const char* HeroLockSwitch::SpriteName(const HeroData& hero) {
    return hero.IsLocked ? "ui_img_lock1" : "ui_img_lock2";
}

void HeroLockSwitch::Toggle(const std::shared_ptr<HeroData>& hero, std::function<void()> onChanged) {
    if (IsBusy())
        return;
    const auto asked = std::make_shared<HeroLockInfo>(hero->InstanceID, !hero->IsLocked);
    request = asked;
    Game().Network().Hero.SetHeroLock(*asked, [hero, asked, onChanged = std::move(onChanged)] {
        hero->IsLocked = asked->IsLock;
        onChanged();
    });
}

} // namespace inn
