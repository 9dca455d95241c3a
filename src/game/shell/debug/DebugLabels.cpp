#include "shell/debug/DebugLabels.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "data/SpecManagers.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "foundation/text/Format.h"
#include "heroes/HeroDataManager.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

BINDABLE(FpsRenderer, Component, UpdateIntervalInS, ShowsFrames, FpsLabel);
BINDABLE(ExpRenderer, Component, ExpLabel);
BINDABLE(CitizenCounter, Component, HeroCountLabel);
BINDABLE(DebugLevelAndActorCount, Component, LevelCountLabel, ActorCountLabel);

void FpsRenderer::OnUpdate() {
    timeLeft -= Time().Delta();
    if (Time().Delta() > 0) {
        accum += Time().Scale() / Time().Delta();
        ++frames;
    }
    if (timeLeft > 0 || frames == 0)
        return;
    FpsLabel->Text = ShowsFrames ? Format("FPS {0:f2}", accum / static_cast<float>(frames)) : "";
    FpsLabel->Text += Format("/{0}", SceneObjects().SettingHolder->GetSettingValue(SettingTypes::Resolution));
    accum = 0;
    frames = 0;
    timeLeft = UpdateIntervalInS;
}

void ExpRenderer::OnUpdate() {
    const AccountData& account = Player().AccountData;
    ExpLabel->Text =
        account.AccountLevel >= Specs().PlayerLevelSpec->MaxLevel()
            ? "max lv"
            : Format("exp:{0}/{1}", account.AccountExp, AccountProcedure::GetMaxExp(account.AccountLevel));
}

void CitizenCounter::OnUpdate() { HeroCountLabel->Text = Format("ID : {0}", Player().AccountData.UserID); }

void DebugLevelAndActorCount::OnUpdate() {
    LevelCountLabel->Text = std::to_string(Player().LevelManager->AllLevelData().size());
    ActorCountLabel->Text = std::to_string(Player().HeroManager->HeroCount());
}

} // namespace inn
