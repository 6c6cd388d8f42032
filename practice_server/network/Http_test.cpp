#include <gmock/gmock.h>

#include "practice_server/network/Http.h"

TEST(PracticeHttp, ReadsEveryFormOfRequestOnceItIsWhole) {
  QByteArray bytes =
      "POST /api/v1/a HTTP/1.1\r\nContent-Type: application/x-www-form-urlencoded\r\nContent-Length: "
      "17\r\n\r\nname=A%26B&x";
  EXPECT_FALSE(takeRequest(bytes));
  bytes += "=%3D1GET /b?c=d HTTP/1.1\r\n\r\n";
  const auto form = takeRequest(bytes);
  ASSERT_TRUE(form);
  EXPECT_EQ(form->fields.value("name").toStdString(), "A&B");
  EXPECT_EQ(form->fields.value("x").toStdString(), "=1");
  EXPECT_EQ(takeRequest(bytes)->fields.value("c").toStdString(), "d");

  const QByteArray body =
      "--X\r\nContent-Disposition: form-data; name=\"token\"\r\n\r\nabc\r\n--X\r\nContent-Disposition: form-data; "
      "name=\"image\"; filename=\"newLogo\"\r\n\r\nPNG\r\n--X--\r\n";
  bytes = "POST /c HTTP/1.1\r\nContent-Type: multipart/form-data; boundary=X\r\nContent-Length: " +
          QByteArray::number(body.size()) + "\r\n\r\n" + body;
  const auto upload = takeRequest(bytes);
  EXPECT_EQ(upload->fields.value("token").toStdString(), "abc");
  EXPECT_EQ(upload->file.toStdString(), "PNG");

  bytes = "GET /d HTTP/1.1\r\nContent-Length: -99\r\n\r\n";
  EXPECT_EQ(takeRequest(bytes)->path.toStdString(), "/d");
  EXPECT_FALSE(takeRequest(bytes)) << "it is taken once";
}

TEST(PracticeHttp, LeavesOutWhatIsNestedTooDeeplyToBeRead) {
  constexpr int depth = 1'000'000;
  const std::string open(depth, '['), close(depth, ']');
  const Json message = parseForeign(R"({"skip_match": 1, "unsubscribe": )" + open + close + "}");
  EXPECT_EQ(message["skip_match"], 1);
  EXPECT_LT(message.dump().size(), 100);
}
