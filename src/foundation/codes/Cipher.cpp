/*
 * Runs a whole input through an OpenSSL cipher in one call, in either direction, and returns the
 * output or throws. The library's order is fixed: init, update, final.
 */
#include "foundation/codes/Cipher.h"

#include <openssl/evp.h>

#include <limits>
#include <memory>
#include <stdexcept>

namespace inn {

std::string Crypt(const evp_cipher_st* cipher, std::string_view input, std::string_view key,
                  std::string_view vector, Direction direction) {
    const auto bytes = [](std::string_view text) {
        return reinterpret_cast<const unsigned char*>(text.data());
    };
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  &EVP_CIPHER_CTX_free);
    // The library counts in int, so input and one extra block must fit into it together.
    constexpr std::size_t longest = std::numeric_limits<int>::max() - EVP_MAX_BLOCK_LENGTH;
    // Padding makes encrypted output longer than its input, by up to one block: 16 bytes become 32
    // with AES.
    std::string output(input.size() + EVP_MAX_BLOCK_LENGTH, '\0');
    auto* const start = reinterpret_cast<unsigned char*>(output.data());
    int size = 0;
    int rest = 0;
    // Stops at the first step that fails. Direction is passed as a number, so Decrypt must stay 0
    // and Encrypt 1. When decrypting, the final step checks the padding, where a wrong key usually
    // shows.
    if (input.size() > longest ||
        !EVP_CipherInit_ex(context.get(), cipher, nullptr, bytes(key), bytes(vector),
                           static_cast<int>(direction)) ||
        !EVP_CipherUpdate(context.get(), start, &size, bytes(input), static_cast<int>(input.size())) ||
        !EVP_CipherFinal_ex(context.get(), start + size, &rest))
        throw std::invalid_argument("The code does not belong to this key.");
    output.resize(static_cast<std::size_t>(size + rest));
    return output;
}

} // namespace inn
