// The works of the restaurant and of the alchemy room, in the order in which they began. PlayerData owns one
// manager for each. Filled at login, changed only by the server's answers; a finished work stays, and keeps
// its heroes, until it is collected.
#pragma once

#include "facilities/labor/TimedWork.h"

#include <functional>
#include <vector>

namespace inn {

struct AccountInfo;
struct AlchemyProductionInfo;
struct ItemInfo;
struct ProductionRoom;
struct RecipeSpec;
struct RestaurantProductionInfo;

struct ProductionLabor : TimedWork {
    int SpecIndex = 0;
    const RecipeSpec* Spec = nullptr; // null where the tables no longer have it
    int Count = 0;
    bool isUseQuestItem = false; // it took the main quest's items, and cannot be cancelled
};
using RestaurantLabor = ProductionLabor;
using AlchemyLabor = ProductionLabor;

class ProductionDataManager {
public:
    using Work = std::shared_ptr<ProductionLabor>;
    using CallbackDelegate = std::function<void()>;

    explicit ProductionDataManager(const ProductionRoom& room) : room(room) {}
    virtual ~ProductionDataManager() = default;

    // --- Requests. The callback comes once the answer is applied, and not after a refusal.
    void AddWork(const RecipeSpec& recipe, const WorkerList& workers, int count, CallbackDelegate callback);
    // It offers the gems that the time left costs at this moment, and opens the window of the result.
    void CompleteWork(const Work& work, CallbackDelegate callback);
    void CancelWork(const Work& work, CallbackDelegate callback);

    std::vector<Work> FindWorkBySpecID(int specID) const;
    int CurrentCount() const { return static_cast<int>(works.size()); }
    bool HasFinishedWork() const;

    static int CraftedCount(const RecipeSpec& recipe); // in its event
    bool CanCraftMoreItem(const RecipeSpec& recipe) const;

    // --- Not used by the game yet
    const std::vector<Work>& GetAllWorkList() const { return works; }
    Work CurrShowingWork() const; // the first that has workers, or null

protected:
    using Started = std::function<void(const Work& work, int usedGold)>;
    using Completed = std::function<void(const ItemInfo& product, int usedGems)>;

    virtual void TakeMaterials(ProductionLabor& work);
    virtual void AnnounceStart() = 0;

    const ProductionRoom& room;
    std::vector<Work> works;

private:
    virtual void SendStart(int specIndex, const List<std::int64_t>& workers, int count, Started then) = 0;
    virtual void SendComplete(std::int64_t id, int gems, Completed then) = 0;
    virtual void SendCancel(std::int64_t id, CallbackDelegate then) = 0;

    void OnCompleted(const Work& work, const ItemInfo& product, int usedGems);
    void Remove(const Work& work);
};

// One room, known by its service's record of a work.
template <class Info> class ProductionOf : public ProductionDataManager {
protected:
    using ProductionDataManager::ProductionDataManager;

    Work WorkOf(const Info& info) const; // its heroes are busy from here on
    void Load(const Map<std::int64_t, Info>& stored);

private:
    void SendStart(int specIndex, const List<std::int64_t>& workers, int count, Started then) override;
    void SendComplete(std::int64_t id, int gems, Completed then) override;
    void SendCancel(std::int64_t id, CallbackDelegate then) override;
};

class RestaurantDataManager : public ProductionOf<RestaurantProductionInfo> {
public:
    RestaurantDataManager();
    void LoadFromServer(const AccountInfo& info);

    // --- Not used by the game yet
    Work CreateRestaurantFromInfo(const RestaurantProductionInfo& info) const { return WorkOf(info); }

private:
    void TakeMaterials(ProductionLabor& work) override;
    void AnnounceStart() override;
};

class AlchemyDataManager : public ProductionOf<AlchemyProductionInfo> {
public:
    AlchemyDataManager();
    void LoadFromServer(const AccountInfo& info);

    // --- Not used by the game yet
    Work CreateAlchemyFromInfo(const AlchemyProductionInfo& info) const { return WorkOf(info); }

private:
    void AnnounceStart() override;
};

} // namespace inn
