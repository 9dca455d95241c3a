/*
 * Encrypts and decrypts whole texts with AES in CBC mode. Both methods refuse empty input first,
 * let CipherFor check the sizes and pick the variant, and leave the work to Crypt.
 */
#include "foundation/codes/AESManager.h"

#include "foundation/codes/Cipher.h"

#include <openssl/evp.h>

#include <stdexcept>

namespace inn {

namespace {

// Crypt passes bare pointers to the library, which can't see how long key and vector are, so wrong
// sizes must be stopped here. The vector is one AES block, 16 bytes, whatever the key's size.
const EVP_CIPHER* CipherFor(std::string_view key, std::string_view vector) {
    if (vector.size() != 16)
        throw std::invalid_argument("iv");
    switch (key.size()) {
    case 16: return EVP_aes_128_cbc();
    case 24: return EVP_aes_192_cbc();
    case 32: return EVP_aes_256_cbc();
    default: throw std::invalid_argument("key");
    }
}

} // namespace

std::string AESManager::Decrypt(std::string_view cipherByte, std::string_view keyString,
                                std::string_view ivString) {
    if (cipherByte.empty())
        throw std::invalid_argument("cipherText");
    std::string text =
        Crypt(CipherFor(keyString, ivString), cipherByte, keyString, ivString, Direction::Decrypt);
    // The mark is three bytes in UTF-8 and would otherwise stand before the first character of the
    // text.
    if (constexpr std::string_view mark = "\xEF\xBB\xBF"; text.starts_with(mark))
        text.erase(0, mark.size());
    return text;
}

std::string AESManager::Encrypt(std::string_view plainText, std::string_view keyString,
                                std::string_view ivString) {
    if (plainText.empty())
        throw std::invalid_argument("plainText");
    return Crypt(CipherFor(keyString, ivString), plainText, keyString, ivString, Direction::Encrypt);
}

} // namespace inn
