// Modification: heroes at a workbench of the blacksmith's draw the options of a piece anew. A work is there
// from the answer that begins it, or from the login, until the one that collects or cancels it. So long its
// bench, its piece and its workers are taken.
#pragma once

#include "engine/core/Bind.h"
#include "facilities/labor/TimedWork.h"
#include "items/Items.h"
#include "wire/Records.h"

#include <functional>
#include <map>

namespace inn {

struct ItemGenModifySpec;

struct BlacksmithLabor : TimedWork {
    int WorkDurationInSecond = 0;
    int WorkbenchIndex = 0;
    ItemPtr TargetItem;
    const ItemGenModifySpec* ModifySpec = nullptr;
};

// PlayerData owns it. The callbacks run once the answer is applied; a refusal changes nothing and calls
// nobody.
class BlacksmithLaborManager {
public:
    using Work = std::shared_ptr<BlacksmithLabor>;
    using Action = std::function<void()>;

    std::vector<Work> BlacksmithWorkList; // in the order in which they began

    void LoadFromServer(const AccountInfo& info);

    // The item's OptionFixed says which options stay.
    void AddWork(const ItemPtr& targetItem, const WorkerList& workers, int workbenchIndex, Action callback);
    // Opens the window of the result. No gems for one that is finished.
    void CompleteWork(const Work& work, int gemCost, Action callback);
    void CancelWork(const Work& work, Action callback); // nothing is paid back

    // --- Not used by the game yet
    Work CurrShowingWork() const; // the first that has a worker, or null

private:
    Work Enlist(const ModifyWorkInfo& info, ItemPtr item);
    void Discharge(const Work& work);
};

// Which work lies on which bench. The application object owns it.
class BlacksmithWorkbenchManager {
public:
    using Work = BlacksmithLaborManager::Work;

    BlacksmithWorkbenchManager() = default;
    BlacksmithWorkbenchManager(const BlacksmithWorkbenchManager&) = delete;
    ~BlacksmithWorkbenchManager();

    int WorkBenchMaxCount = 0; // 0 until the floor is built

    void Init(); // from then on the count follows the floor's level
    void CheckWorkbenchCount();

    // A bench that is taken keeps its work. That, and an index beyond the count, are logged.
    void RegisterWork(int workbenchIndex, Work work);
    void DeregisterWork(int workbenchIndex) { workBenches.erase(workbenchIndex); }
    Work GetWork(int workbenchIndex) const; // null for a free one

private:
    std::map<int, Work> workBenches;
    Event<>::Token following = 0;
};

} // namespace inn
