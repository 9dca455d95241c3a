// What every test reads besides. See StandardHeaders.cmake.
#include <gmock/gmock.h>
#include <gtest/gtest.h>
