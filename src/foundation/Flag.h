// Sets of bits, for enumerations whose members are bits or combinations of them.
#pragma once

#include "foundation/Names.h"

#include <algorithm>
#include <vector>

namespace inn {

template <class T> class Flag {
public:
    static constexpr int ToInt(T value) { return static_cast<int>(value); }

    void On(T value) { flag |= ToInt(value); }
    void Off(T value) { flag &= ~ToInt(value); }

    bool Or(T value) const { return (flag & ToInt(value)) != 0; }            // any of its bits
    bool Is(T value) const { return (flag & ToInt(value)) == ToInt(value); } // all of its bits
    bool And(T value) const { return flag == ToInt(value); }                 // its bits and no others

private:
    int flag = 0;
};

// Bits that several contributors set: what one takes back stays set while another still gives it.
// Each mask counts once, however often it is turned on.
template <class T> class AccruableFlag {
public:
    void On(T mask) {
        if (std::find(accrue.begin(), accrue.end(), mask) != accrue.end())
            return;
        accrue.push_back(mask);
        flag.On(mask);
    }
    void Off(T mask) {
        // Clear may have left two contributors with the same mask.
        if (const auto first = std::find(accrue.begin(), accrue.end(), mask); first != accrue.end())
            accrue.erase(first);
        Refresh();
    }
    void Clear() {
        accrue.clear();
        Refresh();
    }
    // Takes these bits from every contributor.
    void Clear(T bits) {
        for (T& mask : accrue)
            mask = static_cast<T>(Flag<T>::ToInt(mask) & ~Flag<T>::ToInt(bits));
        Refresh();
    }

    bool Or(T mask) const { return flag.Or(mask); }
    bool Is(T mask) const { return flag.Is(mask); }
    bool And(T mask) const { return flag.And(mask); }

private:
    void Refresh() {
        std::erase(accrue, T{});
        flag = {};
        for (const T mask : accrue)
            flag.On(mask);
    }

    std::vector<T> accrue;
    Flag<T> flag;
};

} // namespace inn
