using System.Runtime.InteropServices;
using Tarnwel;

namespace Game.Tests.Net;

/// <summary>Stands in for the library of the game store's client: the game calls it through the same function pointers.</summary>
sealed class StoreStandIn
{
    public const ulong SELF = 0x110000100000001, FRIEND = SELF + 1, MEMBER = SELF + 2, STRANGER = SELF + 3;
    public const ulong LOBBY = 0x186000000000007;

    /// <summary>Numbers of callbacks: a call has been answered, an invitation accepted, and somebody wants to send messages.</summary>
    const int COMPLETED = 703, INVITED = 333, KNOCKED = 1251;

    /// <summary>How datagrams are to be sent: unreliable, at once, over a new connection if need be; and by which channel.</summary>
    const int FLAGS = 33, CHANNEL = 0;

    /// <summary>Bytes of a player's network identity.</summary>
    const int IDENTITY = 136;

    /// <summary>No call has more arguments, and all are whole numbers or addresses.</summary>
    delegate long Function(long a, long b, long c, long d, long e, long f);

    /// <summary>What the library answers: 0 for a start that works, and 1 for a datagram sent and for a lobby made or entered.</summary>
    public int InitResult, SendResult = 1, CreateResult = 1, EnterResponse = 1;

    /// <summary>Datagrams that the game has received and not given back yet.</summary>
    public int Unreleased;

    /// <summary>The player to whom the lobby belongs.</summary>
    public ulong Owner = FRIEND;

    /// <summary>What the game has done, and to which player or lobby (0 for none).</summary>
    public readonly List<(string Call, ulong Whom)> Calls = [];

    /// <summary>Datagrams that the game has sent, and those that it can receive.</summary>
    public readonly List<(ulong To, byte[] Bytes)> Sent = [];
    public readonly Queue<(ulong From, byte[] Bytes)> Inbox = [];

    /// <summary>Callbacks that the game has yet to fetch; Kind is one of the numbers above.</summary>
    readonly Queue<(int Kind, byte[] Data)> callbacks = [];

    /// <summary>Answers to calls that take their time: the game asks for them by their numbers, from 1.</summary>
    readonly List<byte[]> answers = [];

    /// <summary>Memory to which the game has pointers, so it must neither move nor go.</summary>
    readonly List<byte[]> pinned = [];
    readonly Dictionary<string, Function> functions = [];

    public StoreStandIn()
    {
        foreach (string name in new[]
        {
            "IsSteamRunning", "SteamFriends_v017", "SteamMatchmaking_v009", "SteamUser_v023", "SteamUtils_v010", "GetHSteamPipe",
            "SteamNetworkingMessages_SteamAPI_v002", "SteamNetworkingUtils_SteamAPI_v004", "ManualDispatch_Init",
            "ManualDispatch_RunFrame", "ISteamNetworkingUtils_InitRelayNetworkAccess", "ISteamUtils_IsOverlayEnabled",
            "ISteamMatchmaking_GetNumLobbyMembers",
        }) Define(name, _ => 1);
        functions["SteamInternal_SteamAPI_Init"] = (_, _, _, _, _, _) => InitResult;
        Define("Shutdown", _ => Note("shut down", 0));
        Define("ISteamUser_GetSteamID", _ => (long)SELF);
        Define("ISteamFriends_GetPersonaName", _ => Pin(Wire.Bytes("Я\0")));
        Define("ISteamFriends_GetFriendPersonaName", _ => Pin(Wire.Bytes("Друг\0")));
        Define("ISteamFriends_HasFriend", a => (ulong)a[1] == FRIEND ? 1 : 0);
        Define("ISteamFriends_ActivateGameOverlayInviteDialog", a => Note("invite", a[1]));
        Define("ISteamMatchmaking_CreateLobby", _ => Answer(Wire.Bytes(CreateResult, Id(LOBBY))));
        Define("ISteamMatchmaking_JoinLobby", a => Answer(Wire.Bytes(Id((ulong)a[1]), 0, 0, EnterResponse)));
        Define("ISteamMatchmaking_LeaveLobby", a => Note("leave", a[1]));
        Define("ISteamMatchmaking_GetLobbyOwner", _ => (long)Owner);
        Define("ISteamMatchmaking_GetLobbyMemberByIndex", _ => (long)MEMBER);
        Define("SteamNetworkingIdentity_SetSteamID", a => Write(a[0] + 8, Id((ulong)a[1])));
        Define("SteamNetworkingIdentity_GetSteamID", a => PlayerAt(a[0]));
        Define("ISteamNetworkingMessages_AcceptSessionWithUser", a => Note("accept", PlayerAt(a[1])));
        Define("ISteamNetworkingMessages_CloseSessionWithUser", a => Note("close", PlayerAt(a[1])));
        Define("ISteamNetworkingMessages_SendMessageToUser", Send);
        Define("ISteamNetworkingMessages_ReceiveMessagesOnChannel", Receive);
        Define("SteamNetworkingMessage_t_Release", _ => Unreleased--);
        Define("ManualDispatch_GetNextCallback", a =>
            callbacks.TryPeek(out var next) ? Write(a[1], Wire.Bytes(0, next.Kind, Id((ulong)Pin(next.Data)), next.Data.Length)) : 0);
        Define("ManualDispatch_FreeLastCallback", _ => callbacks.Dequeue().Kind);
        Define("ManualDispatch_GetAPICallResult", a => Write(a[2], answers[(int)a[1] - 1]));
        SteamCore.Source = () =>
            new(name => functions.TryGetValue(name, out var f) ? Marshal.GetFunctionPointerForDelegate(f) : 0);
    }

    public void AcceptInvitation() => callbacks.Enqueue((INVITED, Wire.Bytes(Id(LOBBY), Id(FRIEND))));
    public void Knock(ulong player) => callbacks.Enqueue((KNOCKED, Identity(player)));

    void Define(string name, Func<long[], long> body) => functions["SteamAPI_" + name] = (a, b, c, d, e, f) =>
        body([a, b, c, d, e, f]);

    /// <summary>Returns a number of 8 bytes: a player's, a lobby's or an address.</summary>
    static byte[] Id(ulong id) => BitConverter.GetBytes(id);
    static byte[] Identity(ulong player) => Wire.Bytes(0, 0, Id(player), new byte[IDENTITY - 16]);
    static long PlayerAt(long identity) => Marshal.ReadInt64((nint)identity + 8);

    static long Write(long address, byte[] bytes)
    {
        Marshal.Copy(bytes, 0, (nint)address, bytes.Length);
        return 1;
    }

    long Pin(byte[] bytes)
    {
        pinned.Add(GC.AllocateArray<byte>(bytes.Length, pinned: true));
        bytes.CopyTo(pinned[^1], 0);
        return Marshal.UnsafeAddrOfPinnedArrayElement(pinned[^1], 0);
    }

    long Note(string call, long whom)
    {
        Calls.Add((call, (ulong)whom));
        return 1;
    }

    long Answer(byte[] data)
    {
        answers.Add(data);
        callbacks.Enqueue((COMPLETED, Wire.Bytes(Id((ulong)answers.Count), 0, data.Length)));
        return answers.Count;
    }

    long Send(long[] a)
    {
        byte[] bytes = new byte[(int)a[3]];
        Marshal.Copy((nint)a[2], bytes, 0, bytes.Length);
        if (((int)a[4], (int)a[5]) == (FLAGS, CHANNEL)) Sent.Add(((ulong)PlayerAt(a[1]), bytes));
        return SendResult;
    }

    long Receive(long[] a)
    {
        int count = 0;
        // The game gets the address of each message: where its bytes are and how many, its connection, and its sender.
        for (; count < (int)a[3] && Inbox.TryDequeue(out var m); count++, Unreleased++)
            Write(a[2] + 8 * count, Id((ulong)Pin(Wire.Bytes(Id((ulong)Pin(m.Bytes)), m.Bytes.Length, 0, Identity(m.From)))));
        return count;
    }
}
