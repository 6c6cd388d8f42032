#include "core/util/Numbers.h"

#include "platform/Translations.h"
#include "testing/Play.h"

using UtilityFunctions::CashToString;

TEST(Numbers, WritesCash) {
  const struct {
    double cash;
    const char* abbreviated;
    const char* full;
  } cases[]{
      {0, "0", "0"},
      {999, "999", "999"},
      {1'000, "1K", "1,000"},
      {1'999, "1K", "1,999"},
      {-1'500, "-2K", "-1,500"},
      {999'999, "999K", "999,999"},
      {1'000'000, "1.0M", "1,000,000"},
      {1'990'000, "1.9M", "1,990,000"},
      {4'100'000, "4.1M", "4,100,000"},
      {2'500'000'000, "2.500B", "2,500,000,000"},
      {123'456'789'123, "123.457B", "123,456,789,123"},
  };
  for (const auto& [cash, abbreviated, full] : cases) {
    EXPECT_EQ(CashToString(cash, true), abbreviated);
    EXPECT_EQ(CashToString(cash, false), full);
  }
  EXPECT_EQ(CashToString(1'150'000, true, 2), "1.15M");
  EXPECT_EQ(CashToString(12, true, 1), "12.0");
}

TEST(Numbers, WritesNumbersAsTheLanguageDoes) {
  const struct {
    const char *language, *cash, *perCent, *price;
  } cases[]{{"de-DE", "-1.234.567", "-20 %", "4,99 €"}, {"gr-GR", "-1.234.567", "-20%", "4,99 €"},
            {"es-ES", "-1.234.567", "-20%", "4,99 €"},  {"pt-PT", "-1 234 567", "-20%", "4,99 €"},
            {"pl-PL", "-1 234 567", "-20%", "4,99 €"},  {"no-NO", "-1 234 567", "-20 %", "€ 4,99"},
            {"tr-TR", "-1.234.567", "-%20", "€4,99"},   {"ar-QA", "-1,234,567", "-20%", "€4.99"},
            {"en-GB", "-1,234,567", "-20%", "€4.99"}};
  for (const auto& [language, cash, perCent, price] : cases) {
    translations().setLanguage(language);
    EXPECT_EQ(CashToString(-1'234'567, false).replace(QChar::Nbsp, ' '), cash) << language;
    constexpr QChar fromLeft(0x200E);  // keeps the sign in its place among Arabic letters
    EXPECT_EQ(UtilityFunctions::PerCent(-20).replace(QChar::Nbsp, ' ').remove(fromLeft), perCent) << language;
    EXPECT_EQ(UtilityFunctions::PriceToString(4.99, "€").replace(QChar::Nbsp, ' '), price) << language;
  }
  EXPECT_EQ(UtilityFunctions::FormatNumber(1234.5, 1), "1,234.5");
  EXPECT_EQ(UtilityFunctions::FormatExactly(2'500'000), "2,500,000");
  EXPECT_EQ(UtilityFunctions::FormatExactly(7.5), "7.5");
}
