using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tarnwel.Engine.Tests;

public sealed class WebCallTests : IDisposable
{
    readonly TcpListener server = new(IPAddress.Loopback, 0);
    readonly List<string> heard = [];

    public WebCallTests() => server.Start();
    public void Dispose() => server.Dispose();

    string Address => $"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/x";

    /// <summary>
    /// Takes the next request in the background, notes it and answers; without a status the caller is left waiting.
    /// </summary>
    Task Answer(string status, string body) => Task.Run(async () =>
    {
        using var caller = await server.AcceptTcpClientAsync();
        var stream = caller.GetStream();
        var buffer = new byte[4096];
        string all = "";
        // Every post of these tests ends with a brace.
        while (!all.Contains("\r\n\r\n") || all.StartsWith("POST") && !all.EndsWith("}"))
            all += Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer));
        lock (heard) heard.Add(all);
        if (status == "")
        {
            // Longer than any caller here waits.
            await Task.Delay(5000);
            return;
        }
        string head = $"HTTP/1.1 {status}\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n\r\n";
        await stream.WriteAsync(Encoding.UTF8.GetBytes(head + body));
    });

    static WebCall SendAndWait(WebCall call)
    {
        int ends = 0, thread = 0;
        call.Ended += _ => (ends, thread) = (ends + 1, Environment.CurrentManagedThreadId);
        call.Send();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            WebCall.RaiseEnded();
            return ends > 0;
        }, 60_000));
        Assert.Equal((1, Environment.CurrentManagedThreadId, true), (ends, thread, call.Done));
        return call;
    }

    [Fact]
    public void AnswersRefusalsAndSilenceAreToldApart()
    {
        Answer("200 OK", "принято");
        var post = WebCall.Post(Address, "{}"u8.ToArray(), "application/json");
        post.Headers["X-Key"] = "k";
        SendAndWait(post);
        Assert.Equal((true, false, 200, "принято", ""), (post.Ok, post.NoConnection, post.Status, post.Text, post.Error));
        Assert.Contains("X-Key: k", heard[0]);
        Assert.Contains("Content-Type: application/json", heard[0]);

        Answer("404 Not Found", "нет");
        var missing = SendAndWait(WebCall.Get(Address));
        Assert.Equal((false, false), (missing.Ok, missing.NoConnection));
        Assert.Equal((404, "нет", "404 Not Found"), (missing.Status, missing.Text, missing.Error));

        Answer("", "");
        var slow = WebCall.Get(Address);
        slow.TimeoutSeconds = 1;
        Assert.Equal((false, true, 0), (SendAndWait(slow).Ok, slow.NoConnection, slow.Status));

        // Nothing listens at port 1, and the other two aren't addresses of the web.
        foreach (string wrong in new[] { "http://127.0.0.1:1/", "no address", "file:///etc/hostname" })
        {
            var call = SendAndWait(WebCall.Get(wrong));
            Assert.Equal((false, true), (call.Ok, call.NoConnection));
            Assert.NotEqual("", call.Error);
        }
    }

    /// <summary>A post carries a key in its headers. A server to which the answer redirects must not get it.</summary>
    [Fact]
    public void AGetFollowsARedirectAndAPostDoesNot()
    {
        foreach (bool posts in new[] { false, true })
        {
            Answer($"307 Temporary Redirect\r\nLocation: {Address}/other", "");
            var call = posts ? WebCall.Post(Address, "{}"u8.ToArray(), "") : WebCall.Get(Address);
            // Begun earlier, the second answer might take the first request.
            if (!posts) Task.Run(() => { SpinWait.SpinUntil(() => heard.Count > 0, 60_000); return Answer("200 OK", "there"); });
            SendAndWait(call);
            Assert.Equal((!posts, posts ? 307 : 200), (call.Ok, call.Status));
        }
        // The get went to both addresses, and the post only to the first.
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void ADroppedCallTellsNobody()
    {
        Answer("", "");
        var call = WebCall.Get(Address);
        bool told = false;
        call.Ended += _ => told = true;
        call.Send();
        call.Dispose();
        Assert.True(SpinWait.SpinUntil(() => call.Done, 60_000));
        WebCall.RaiseEnded();
        Assert.False(told);
    }
}
