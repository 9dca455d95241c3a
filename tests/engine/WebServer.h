// A web server for tests: secure connections are part of it everywhere, or its classes would differ
// from file to file.
#pragma once

#define CPPHTTPLIB_OPENSSL_SUPPORT
#include <httplib.h>
