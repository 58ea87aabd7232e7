#pragma warning disable CS0649 // The fields are filled by the client.

namespace Tarnwel;

// News from the client. It is fetched piece by piece, so that the client never calls into our code.
public sealed unsafe partial class SteamClient
{
    /// <summary>Numbers of the kinds of news.</summary>
    const int JOIN_REQUESTED = 333, CALL_COMPLETED = 703, SESSION_REQUESTED = 1251, SESSION_FAILED = 1252;

    /// <summary>Offset in bytes of the response in the answer to entering a lobby.</summary>
    const int ENTER_RESPONSE_AT = 16;

    /// <summary>Offset in bytes of the reason in a report of a broken connection.</summary>
    const int END_REASON_AT = 180;

    struct News
    {
        public int User, Kind;
        public byte* Data;
        public int Size;
    }

    struct Completed
    {
        public ulong Call;
        public int Kind, Size;
    }

    /// <summary>What to do with the results of calls that are under way, by the calls' numbers.</summary>
    readonly Dictionary<ulong, Action<byte[]>> awaited = [];
    int pipe;

    /// <summary>Raised when the player has accepted an invitation; gets the lobby.</summary>
    public event Action<ulong> Invited;

    /// <summary>Raised when another player wants to send us messages; gets the player.</summary>
    public event Action<ulong> Requested;

    /// <summary>Raised when a connection has broken; gets the number of the reason.</summary>
    public event Action<int> Failed;

    void BeginCallbacks()
    {
        ((delegate* unmanaged<void>)Function("SteamAPI_ManualDispatch_Init"))();
        pipe = ((delegate* unmanaged<int>)Function("SteamAPI_GetHSteamPipe"))();
    }

    /// <summary>Calls "answer" with the result's bytes as soon as they come; with null if the call has failed.</summary>
    void Await(ulong call, Action<byte[]> answer)
    {
        if (call == 0) answer(null);
        else awaited[call] = answer;
    }

    public void RunCallbacks()
    {
        ((delegate* unmanaged<int, void>)Function("SteamAPI_ManualDispatch_RunFrame"))(pipe);
        News news;
        while (((delegate* unmanaged<int, News*, byte>)Function("SteamAPI_ManualDispatch_GetNextCallback"))(pipe, &news) != 0)
        {
            try { Tell(news); }
            finally { ((delegate* unmanaged<int, void>)Function("SteamAPI_ManualDispatch_FreeLastCallback"))(pipe); }
        }
    }

    void Tell(in News news)
    {
        switch (news.Kind)
        {
            case JOIN_REQUESTED: Invited?.Invoke(*(ulong*)news.Data); break;
            case SESSION_REQUESTED: Requested?.Invoke(PlayerOf(news.Data)); break;
            case SESSION_FAILED: Failed?.Invoke(news.Size >= END_REASON_AT + 4 ? *(int*)(news.Data + END_REASON_AT) : 0); break;
            case CALL_COMPLETED: Answer(*(Completed*)news.Data); break;
        }
    }

    void Answer(Completed done)
    {
        if (!awaited.Remove(done.Call, out var answer)) return;
        var fetch =
            (delegate* unmanaged<int, ulong, byte*, int, int, byte*, byte>)Function("SteamAPI_ManualDispatch_GetAPICallResult");
        byte[] data = new byte[done.Size];
        byte failed = 0, got;
        fixed (byte* into = data) got = fetch(pipe, done.Call, into, done.Size, done.Kind, &failed);
        answer(got != 0 && failed == 0 ? data : null);
    }
}
