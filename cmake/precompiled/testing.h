// What every test reads besides. See ../Precompiled.cmake.
#include <gmock/gmock.h>
#include <gtest/gtest.h>
