/*
 * Turns a number into its decimal text, encrypts that as a single DES block and writes the block
 * in base 36; Decrypt takes the same steps backwards. Everything rests on the text fitting into
 * one block, as QuorvBase36 packs exactly eight bytes.
 */
#include "foundation/codes/QuorvDES.h"

#include "foundation/codes/Cipher.h"
#include "foundation/codes/QuorvBase36.h"
#include "foundation/text/ReadNumber.h"

#include <openssl/evp.h>

#include <stdexcept>

namespace inn {

namespace {

constexpr std::size_t blockSize = 8;

void CheckSize(std::string_view argument, const char* name) {
    if (argument.size() != blockSize)
        throw std::invalid_argument(std::string(name) + " must have eight characters.");
}

// One block and no more. The library's default provider offers DES only in its triple form, which
// is the plain one when all three keys are the same.
std::string CryptBlock(std::string_view input, std::string_view key, std::string_view vector,
                       Direction direction) {
    // Checked before the key is tripled, as Crypt takes the sizes for granted.
    CheckSize(key, "Key");
    CheckSize(vector, "IV");
    const std::string keys = std::string(key) + std::string(key) + std::string(key);
    return Crypt(EVP_des_ede3_cbc(), input, keys, vector, direction);
}

} // namespace

std::string QuorvDES::Encrypt(std::int64_t plain, std::string_view key, std::string_view vector) {
    const std::string text = std::to_string(plain);
    // Padding adds at least one byte. Seven characters fill the block, while eight would make a
    // second one, which Encode refuses.
    if (text.size() >= blockSize)
        throw std::out_of_range("The number " + text + " is too long for a code.");
    return QuorvBase36::Encode(std::string_view(CryptBlock(text, key, vector, Direction::Encrypt)));
}

std::int64_t QuorvDES::Decrypt(std::string_view base36cipherText, std::string_view key,
                               std::string_view vector) {
    const std::uint64_t cipher = QuorvBase36::Decode(base36cipherText);
    std::string block;
    // Lowest byte first, as Encode packed them. Leading zeros lost in the code come back here as
    // zero bytes.
    for (std::size_t at = 0; at < blockSize; ++at)
        block += static_cast<char>(cipher >> (8 * at));
    const std::string text = CryptBlock(block, key, vector, Direction::Decrypt);
    std::int64_t plain = 0;
    // Padding can look right by chance under a wrong key, so the text must also read as a number.
    if (ReadNumber(text, plain) != std::errc())
        throw std::invalid_argument("The code does not belong to this key.");
    return plain;
}

} // namespace inn
