using System.Runtime.InteropServices;

#pragma warning disable CS0649 // The fields are filled by the client.

namespace Tarnwel;

// Datagrams between two players.
public sealed unsafe partial class SteamClient
{
    /// <summary>A player's id, packed as the calls for messages need it. Only the client reads and writes its bytes.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 136)]
    struct Identity;

    /// <summary>The beginning of a message that has arrived.</summary>
    struct Message
    {
        public byte* Data;
        public int Size, Connection;
        public Identity From;
    }

    Identity IdentityOf(ulong player)
    {
        Identity identity = default;
        ((delegate* unmanaged<Identity*, ulong, void>)Function("SteamAPI_SteamNetworkingIdentity_SetSteamID"))(&identity, player);
        return identity;
    }

    ulong PlayerOf(void* identity) =>
        ((delegate* unmanaged<void*, ulong>)Function("SteamAPI_SteamNetworkingIdentity_GetSteamID"))(identity);

    public void Accept(ulong player) => Session("SteamAPI_ISteamNetworkingMessages_AcceptSessionWithUser", player);
    public void Close(ulong player) => Session("SteamAPI_ISteamNetworkingMessages_CloseSessionWithUser", player);

    void Session(string call, ulong player)
    {
        var identity = IdentityOf(player);
        ((delegate* unmanaged<nint, Identity*, byte>)Function(call))(messages, &identity);
    }

    /// <param name="flags">The client's bits for how a message is delivered.</param>
    /// <param name="channel">The receiver must ask for messages of this number.</param>
    public Result Send(ulong player, ReadOnlySpan<byte> bytes, int flags, int channel)
    {
        var send = (delegate* unmanaged<nint, Identity*, byte*, int, int, int, Result>)
            Function("SteamAPI_ISteamNetworkingMessages_SendMessageToUser");
        var identity = IdentityOf(player);
        fixed (byte* data = bytes) return send(messages, &identity, data, bytes.Length, flags, channel);
    }

    /// <summary>Fills the inbox with waiting messages and returns how many; each must then be taken.</summary>
    public int Receive(int channel, nint[] inbox)
    {
        var receive = (delegate* unmanaged<nint, int, nint*, int, int>)
            Function("SteamAPI_ISteamNetworkingMessages_ReceiveMessagesOnChannel");
        fixed (nint* handles = inbox) return receive(messages, channel, handles, inbox.Length);
    }

    /// <summary>Copies as much of a message as fits, and gives it back to the client.</summary>
    public (int Length, ulong From) Take(nint handle, Span<byte> into)
    {
        var message = (Message*)handle;
        int length = Math.Clamp(message->Size, 0, into.Length);
        new ReadOnlySpan<byte>(message->Data, length).CopyTo(into);
        ulong from = PlayerOf(&message->From);
        ((delegate* unmanaged<nint, void>)Function("SteamAPI_SteamNetworkingMessage_t_Release"))(handle);
        return (length, from);
    }
}
