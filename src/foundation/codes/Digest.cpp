/*
 * Hashes bytes with OpenSSL and writes the digest as text, two digits a byte: 32 for MD5, 64 for
 * SHA-256.
 */
#include "foundation/codes/Digest.h"

#include <openssl/evp.h>

#include <stdexcept>

namespace inn {

namespace {

std::string DigestText(const EVP_MD* kind, std::string_view bytes) {
    // Large enough for the longest digest of the library; size then tells how many bytes are
    // filled.
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned int size = 0;
    if (!EVP_Digest(bytes.data(), bytes.size(), digest, &size, kind, nullptr))
        throw std::runtime_error("This system does not offer the digest.");
    std::string text;
    for (unsigned int at = 0; at < size; ++at) {
        // The upper four bits come first, so the byte 0xAF becomes "AF".
        constexpr std::string_view digits = "0123456789ABCDEF";
        text += digits[digest[at] >> 4];
        text += digits[digest[at] & 15];
    }
    return text;
}

} // namespace

std::string MD5Text(std::string_view bytes) { return DigestText(EVP_md5(), bytes); }
std::string SHA256Text(std::string_view bytes) { return DigestText(EVP_sha256(), bytes); }

} // namespace inn
