"""A text in these lists is its English, its Korean and its Indonesian."""

LANGUAGES = "English", "Korean", "Indonesian"


def text_row(key, words):
    cells = {language: text.replace(",", "\\c") for language, text in zip(LANGUAGES, words)}
    return {"UniqueName": key, "Korean": cells["Korean"]} | cells


def followed_by(words, ending):
    """The same number after each language's words."""
    return [f"{text} {ending}" for text in words]
