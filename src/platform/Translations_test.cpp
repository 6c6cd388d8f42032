/*
 * Checks counted against the real texts, with numbers at the edges of the plural rules, such as 11
 * and 21 in Russian. One object of its own switches through the languages, so the shared table
 * keeps its language.
 */
#include "platform/Translations.h"

#include "testing/Play.h"

TEST(TranslationsTest, AWordAgreesWithItsNumber) {
  const struct {
    const char* language;
    int number;
    const char* words;
  } cases[]{
      {"en-GB", 1, "1 day"},    {"en-GB", 0, "0 days"},   {"fr-FR", 0, "0 jour"},      {"fr-FR", 2, "2 jours"},
      {"pl-PL", 22, "22 dni"},  {"ru-RU", 21, "21 день"}, {"ru-RU", 11, "11 дней"},    {"ru-RU", 24, "24 дня"},
      {"ro-RO", 19, "19 zile"}, {"ro-RO", 1, "1 zi"},     {"ro-RO", 20, "20 de zile"}, {"tr-TR", 5, "5 gün"},
      {"ar-QA", 2, "يومين"},    {"ar-QA", 3, "3 أيام"},   {"ar-QA", 14, "14 يومًا"},    {"id-ID", 1, "1 hari"},
  };
  Translations texts;
  for (const auto& [language, number, words] : cases) {
    texts.setLanguage(language);
    // Arabic 2 expects no digit: its form leaves out the mark.
    EXPECT_EQ(texts.counted("Misc/Time/Amount of days", "[days]", number), words);
  }
}
