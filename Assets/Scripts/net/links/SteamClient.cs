using System.Runtime.InteropServices;

namespace Tarnwel;

/// <summary>
/// The few calls that the game makes of the store's client, whose library is loaded at run time. Players and lobbies are
/// numbers, 0 for none. A call that the library lacks throws.
/// </summary>
/// <param name="export">The address of a function of the library by its name, 0 for none.</param>
public sealed unsafe partial class SteamClient(Func<string, nint> export)
{
    public enum Start { OK, FailedGeneric, NoSteamClient, VersionMismatch }
    public enum Result
    {
        OK = 1, Fail, NoConnection, InvalidParam = 8, Busy = 10, InvalidState, AccessDenied = 15, Timeout, LimitExceeded = 25,
    }

    /// <summary>Bytes of room for an error message.</summary>
    const int MESSAGE_BYTES = 1024;

    /// <summary>The library's codes for the kind of lobby that is for friends only, and for a plain friend.</summary>
    const int FRIENDS_ONLY = 1, IMMEDIATE_FRIEND = 4;

    /// <summary>
    /// Highest version that is tried. The library numbers each of its parts in the name of the call that returns it.
    /// </summary>
    const int NEWEST_VERSION = 40;

    /// <summary>Addresses of the library's functions that have been called.</summary>
    readonly Dictionary<string, nint> found = [];
    nint friends, lobbies, user, utils, messages;

    /// <summary>Loads the library. Throws where it isn't installed.</summary>
    public static SteamClient Load()
    {
        string name = OperatingSystem.IsWindows() && Environment.Is64BitProcess ? "steam_api64" : "steam_api";
        nint library = NativeLibrary.Load(name, typeof(SteamClient).Assembly, DllImportSearchPath.AssemblyDirectory);
        return new(call => NativeLibrary.TryGetExport(library, call, out nint address) ? address : 0);
    }

    /// <summary>Returns the address of a function.</summary>
    nint Function(string name)
    {
        if (found.TryGetValue(name, out nint address)) return address;
        return found[name] = export(name) is not 0 and var fresh ? fresh : throw new EntryPointNotFoundException(name);
    }

    /// <summary>Returns one of the library's parts, in the newest version that it has.</summary>
    nint Part(string name)
    {
        for (int version = NEWEST_VERSION; version > 0; version--)
            if (export($"{name}_v{version:000}") is not 0 and var call &&
                ((delegate* unmanaged<nint>)call)() is not 0 and var part)
                return part;
        throw new EntryPointNotFoundException(name);
    }

    /// <summary>Whether the player has the store's program open; the game may not be connected to it yet.</summary>
    public bool IsRunning => ((delegate* unmanaged<byte>)Function("SteamAPI_IsSteamRunning"))() != 0;

    public Start Init(out string message)
    {
        byte* text = stackalloc byte[MESSAGE_BYTES];
        var result = ((delegate* unmanaged<byte*, byte*, Start>)Function("SteamInternal_SteamAPI_Init"))(null, text);
        text[MESSAGE_BYTES - 1] = 0;
        message = Text((nint)text);
        if (result != Start.OK) return result;
        (friends, lobbies) = (Part("SteamAPI_SteamFriends"), Part("SteamAPI_SteamMatchmaking"));
        (user, utils) = (Part("SteamAPI_SteamUser"), Part("SteamAPI_SteamUtils"));
        messages = Part("SteamAPI_SteamNetworkingMessages_SteamAPI");
        BeginCallbacks();
        return result;
    }

    public void InitRelay() => ((delegate* unmanaged<nint, void>)Function("SteamAPI_ISteamNetworkingUtils_InitRelayNetworkAccess"))(
        Part("SteamAPI_SteamNetworkingUtils_SteamAPI"));

    public void Shutdown() => ((delegate* unmanaged<void>)Function("SteamAPI_Shutdown"))();

    public ulong Self => ((delegate* unmanaged<nint, ulong>)Function("SteamAPI_ISteamUser_GetSteamID"))(user);
    public string OwnName => Text(((delegate* unmanaged<nint, nint>)Function("SteamAPI_ISteamFriends_GetPersonaName"))(friends));

    public string NameOf(ulong player) =>
        Text(((delegate* unmanaged<nint, ulong, nint>)Function("SteamAPI_ISteamFriends_GetFriendPersonaName"))(friends, player));

    public bool IsFriend(ulong player) =>
        ((delegate* unmanaged<nint, ulong, int, byte>)Function("SteamAPI_ISteamFriends_HasFriend"))(
            friends, player, IMMEDIATE_FRIEND) != 0;

    public bool HasOverlay => ((delegate* unmanaged<nint, byte>)Function("SteamAPI_ISteamUtils_IsOverlayEnabled"))(utils) != 0;

    public void ShowInvitation(ulong lobby) =>
        ((delegate* unmanaged<nint, ulong, void>)Function("SteamAPI_ISteamFriends_ActivateGameOverlayInviteDialog"))(friends, lobby);

    /// <summary>Creates a lobby for friends only. "answer" gets its result and its number; null if no reply came.</summary>
    public void CreateLobby(int members, Action<Result?, ulong> answer) => Await(
        ((delegate* unmanaged<nint, int, int, ulong>)Function("SteamAPI_ISteamMatchmaking_CreateLobby"))(
            lobbies, FRIENDS_ONLY, members),
        // The lobby comes last, after a gap that differs between systems.
        data => answer(data == null ? null : (Result)BitConverter.ToInt32(data),
            data == null ? 0 : BitConverter.ToUInt64(data.AsSpan(^8))));

    /// <summary>Enters a lobby. "answer" gets the result, 1 for success, or null if no reply came.</summary>
    public void JoinLobby(ulong lobby, Action<int?> answer) => Await(
        ((delegate* unmanaged<nint, ulong, ulong>)Function("SteamAPI_ISteamMatchmaking_JoinLobby"))(lobbies, lobby),
        data => answer(data == null ? null : BitConverter.ToInt32(data, ENTER_RESPONSE_AT)));

    public void LeaveLobby(ulong lobby) =>
        ((delegate* unmanaged<nint, ulong, void>)Function("SteamAPI_ISteamMatchmaking_LeaveLobby"))(lobbies, lobby);

    public ulong OwnerOf(ulong lobby) =>
        ((delegate* unmanaged<nint, ulong, ulong>)Function("SteamAPI_ISteamMatchmaking_GetLobbyOwner"))(lobbies, lobby);

    public bool InLobby(ulong lobby, ulong player)
    {
        int count =
            ((delegate* unmanaged<nint, ulong, int>)Function("SteamAPI_ISteamMatchmaking_GetNumLobbyMembers"))(lobbies, lobby);
        var member = (delegate* unmanaged<nint, ulong, int, ulong>)Function("SteamAPI_ISteamMatchmaking_GetLobbyMemberByIndex");
        for (int i = 0; i < count; i++)
            if (member(lobbies, lobby, i) == player) return true;
        return false;
    }

    static string Text(nint utf8) => Marshal.PtrToStringUTF8(utf8) ?? "";
}
