// What the account can pay with, and how much of it the player has bought.
//
// An amount below zero and a payment beyond the balance throw, and change nothing.
#pragma once

#include "foundation/Names.h"
#include "wire/Records.h"

#include <cstdint>

namespace inn {

class AccountMoney {
public:
    // Totals hold their bought part, which is used up first.
    std::int64_t GoldCount = 0;
    std::int64_t ChargedGoldCount = 0;
    std::int64_t GemCount = 0;
    std::int64_t ChargedGemCount = 0;
    std::int64_t Mileage = 0; // players know it as honour points
    std::int64_t GameRoomMedal = 0;
    std::int64_t InfiniteCoinAmount = 0;
    std::int64_t AdventPoint = 0;

    void AddGold(int amount); // missions count it
    void UseGold(int amount) { Use(GoldCount, ChargedGoldCount, amount); }

    void SetGem(std::int64_t amount) { Set(GemCount, amount); }
    void AddGem(int amount) { Add(GemCount, amount); }
    void AddPaidGem(int amount);
    void UseGem(int amount) { Use(GemCount, ChargedGemCount, amount); }
    // The totals stay.
    void UpdateChargedMoney(const GemGoldDetailInfo& detail);

    void AddMileage(int amount); // missions count it
    void UseMileage(int amount) { Use(Mileage, amount); }

    void AddMedal(int amount) { Add(GameRoomMedal, amount); }
    void UseGameRoomMedal(int amount) { Use(GameRoomMedal, amount); }

    void SetInfiniteCoin(std::int64_t amount) { Set(InfiniteCoinAmount, amount); }
    void AddInfiniteCoin(int amount) { Add(InfiniteCoinAmount, amount); }
    void UseInfiniteCoin(int amount) { Use(InfiniteCoinAmount, amount); }

    void AddAdventPoint(int amount) { Add(AdventPoint, amount); }
    static void UseAdventTicket(int count); // they lie in the inventory

    // --- Not used by the game yet
    void ClearGold() { GoldCount = ChargedGoldCount = 0; }
    void ClearGem() { GemCount = ChargedGemCount = 0; }
    void ClearMedal() { GameRoomMedal = 0; }
    void RemoveAdventPoint(int amount);

protected:
    void Init(const AccountInfo& info);

    static void Set(std::int64_t& balance, std::int64_t amount) { balance = Checked(amount); }
    static void Add(std::int64_t& balance, std::int64_t amount) { balance += Checked(amount); }
    static void Use(std::int64_t& balance, std::int64_t amount);
    static std::int64_t Checked(std::int64_t added);

private:
    static void Use(std::int64_t& balance, std::int64_t& bought, std::int64_t amount);
};

} // namespace inn
