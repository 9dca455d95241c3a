// The row of notices over the inn. They glide in from the left; five are seen, and a mark says that there
// are more. One that was tapped goes to the end of the row.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "ui/noti/NotiButtonBase.h"

#include <cstdint>
#include <optional>
#include <vector>

namespace inn {

class NotiButtonManager : public Component {
public:
    Ref<Object> InnGridManager; // the buttons are its children
    Ref<Object> NotiEtc;        // there are more
    float CellWidth = 130;

    const std::vector<Ref<NotiButtonBase>>& Buttons() const { return buttons; }
    void Insert(NotiButtonBase& button);
    void RemoveNotiButton(NotiButtonBase& button); // and it is gone

    // The first of its kind, or that about a room; none where there is no such button.
    using Kind = NotiButtonBase::NotiButtonType;
    Ref<NotiButtonBase> Find(Kind kind, std::optional<std::int64_t> levelId = {}) const;
    Ref<NotiButtonBase> FindQuestClearNotiButton() const { return Find(Kind::QuestClear); }
    Ref<NotiButtonBase> FindLevelUpNotiButton() const { return Find(Kind::LevelUp); }

    void OnStart() override;
    void OnUpdate() override;

    // --- Not used by the game yet
    void NotiButtonClicked(NotiButtonBase& button);
    void HideQuestClearNotiButton() const { Dismiss(FindQuestClearNotiButton()); }
    void HideLevelUpNotiButton() const { Dismiss(FindLevelUpNotiButton()); }
    void RemoveStoreCloseNotiButton(std::int64_t levelId) const { Dismiss(Find(Kind::Store, levelId)); }
    void RemovePeddlerReturnedNotiButton(std::int64_t levelId) const {
        Dismiss(Find(Kind::PeddlerReturned, levelId));
    }
    void LockClickButtonsForTutorial() { LockButtons(true); }
    void UnlockClickButtonsForTutorial() { LockButtons(false); }

private:
    static void Dismiss(const Ref<NotiButtonBase>& button) {
        if (button)
            button->RemoveThisButton();
    }
    void RefreshActiveButton();
    void LockButtons(bool isLocked);

    std::vector<Ref<NotiButtonBase>> buttons; // in order of their places
    bool isLocked = false;
};

} // namespace inn
