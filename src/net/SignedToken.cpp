/*
 * Makes and reads tokens of two base64url parts, a text and its HMAC-SHA256 signature. Making
 * encodes the JSON first and signs the encoded form. Reading signs the received form again with
 * the same key, compares, and decodes the text only after the two match; a token that fails a
 * check throws, so no partial text comes back.
 */
#include "net/SignedToken.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>

#include <array>
#include <cstdint>
#include <stdexcept>

namespace inn {

namespace {

// {"algorithm":"HS256","typ":"Token"}
constexpr std::string_view header = "eyJhbGdvcml0aG0iOiJIUzI1NiIsInR5cCI6IlRva2VuIn0";

constexpr std::string_view alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";

// Each byte adds eight bits and each letter takes the top six of those still unwritten. The last
// letter is filled up with zeros, and no "=" follows: "M" is 01001101, which gives 010011 and
// 010000, so "TQ".
std::string ToBase64Url(std::string_view bytes) {
    std::string text;
    text.reserve(bytes.size() * 4 / 3 + 1);
    std::uint32_t bits = 0;
    int count = 0; // of the lowest bits that are not written yet
    for (const char byte : bytes) {
        bits = bits << 8 | static_cast<unsigned char>(byte);
        for (count += 8; count >= 6; count -= 6)
            text += alphabet[bits >> (count - 6) & 63];
    }
    if (count > 0)
        text += alphabet[bits << (6 - count) & 63];
    return text;
}

// -1 marks what lies outside the alphabet, "=" included, so padded text is refused.
constexpr auto digits = [] {
    std::array<std::int8_t, 256> values{};
    values.fill(-1);
    for (std::size_t at = 0; at < alphabet.size(); ++at)
        values[static_cast<unsigned char>(alphabet[at])] = static_cast<std::int8_t>(at);
    return values;
}();

std::string FromBase64Url(std::string_view text) {
    // Four letters carry three bytes; a single one left over has six bits, too few for a byte.
    if (text.size() % 4 == 1)
        throw std::runtime_error("A part of the signed token is cut short.");
    std::string bytes;
    bytes.reserve(text.size() * 3 / 4);
    std::uint32_t bits = 0;
    int count = 0;
    for (const char letter : text) {
        const int digit = digits[static_cast<unsigned char>(letter)];
        if (digit < 0)
            throw std::runtime_error("The signed token holds a character that does not belong there.");
        bits = bits << 6 | static_cast<std::uint32_t>(digit);
        if ((count += 6) >= 8)
            bytes += static_cast<char>(bits >> (count -= 8));
    }
    return bytes;
}

// Returns raw bytes, 32 for SHA-256: the buffer has room for the largest digest and is cut to the
// size HMAC reports.
std::string Signature(std::string_view text, std::string_view key) {
    const std::string covered = std::string(header) + "." + std::string(text);
    std::string signature(EVP_MAX_MD_SIZE, '\0');
    unsigned size = 0;
    if (!HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()),
              reinterpret_cast<const unsigned char*>(covered.data()), covered.size(),
              reinterpret_cast<unsigned char*>(signature.data()), &size))
        throw std::runtime_error("The text could not be signed.");
    signature.resize(size);
    return signature;
}

} // namespace

std::string MakeSignedToken(std::string_view json, std::string_view key) {
    const std::string text = ToBase64Url(json);
    return text + "." + ToBase64Url(Signature(text, key));
}

std::string ReadSignedToken(std::string_view token, std::string_view key) {
    const std::size_t dot = token.find('.');
    if (dot == token.npos || token.find('.', dot + 1) != token.npos)
        throw std::runtime_error("A signed token has two parts.");
    const std::string_view text = token.substr(0, dot);
    const std::string given = FromBase64Url(token.substr(dot + 1));
    const std::string expected = Signature(text, key);
    // CRYPTO_memcmp reads the same number of bytes from both, so the lengths must be compared
    // first. Its time does not depend on where they differ.
    if (given.size() != expected.size() || CRYPTO_memcmp(given.data(), expected.data(), given.size()) != 0)
        throw std::runtime_error("The signature does not belong to the text.");
    return FromBase64Url(text);
}

} // namespace inn
