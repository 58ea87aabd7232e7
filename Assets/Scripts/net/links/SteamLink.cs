namespace Tarnwel;

/// <summary>A link through the game store between two friends, who find each other in a lobby of the host's.</summary>
public sealed class SteamLink : INetLink
{
    const int CHANNEL = 0;

    /// <summary>Bytes of the longest datagram.</summary>
    const int MAX = 4096;

    /// <summary>Messages that are fetched in one go.</summary>
    const int INBOX = 64;

    /// <summary>Flags for sending: unreliable, at once, and over a new connection when the old one has broken.</summary>
    const int SEND = 33;

    /// <summary>Response of a lobby that has let the player in.</summary>
    const int ENTERED = 1;

    readonly record struct Packet(byte[] Data, int Len, ulong From);

    readonly SteamClient client;
    readonly bool host;
    readonly nint[] inbox = new nint[INBOX];
    readonly Queue<Packet> waiting = [];
    readonly Stack<byte[]> spare = [];

    /// <summary>Numbers of the other player and of the lobby; 0 for none.</summary>
    ulong peer, lobby;

    /// <summary>The bytes that were handed out last.</summary>
    byte[] given;
    SteamClient.Result lastError = SteamClient.Result.OK;
    bool closed;

    SteamLink(SteamClient client, bool host)
    {
        (this.client, this.host) = (client, host);
        client.Requested += OnRequest;
        client.Failed += OnFailed;
        if (host) client.CreateLobby(Seat.MAX, OnCreated);
    }

    /// <summary>Makes a link; null without the store's client.</summary>
    public static SteamLink Make(bool host) => SteamCore.Init() ? new(SteamCore.Client, host) : null;

    public bool HasPeer => peer != 0;

    /// <summary>Whether the store has refused the host a lobby, so that nobody can be invited.</summary>
    public bool Refused { get; private set; }

    void OnCreated(SteamClient.Result? result, ulong made)
    {
        Refused = result != SteamClient.Result.OK;
        if (Refused) Log.Warn("Steam: лобби не завелось — " + (result?.ToString() ?? "нет ответа"));
        else if (closed) client.LeaveLobby(made);
        else
        {
            lobby = made;
            Log.Info("Steam: лобби заведено — зовём друга");
            Invite();
        }
    }

    /// <summary>Lets the player pick a friend.</summary>
    public void Invite()
    {
        if (lobby == 0) return;
        if (!client.HasOverlay) Log.Warn("Steam: оверлея нет (игра запущена не через Steam) — окно приглашения не покажется");
        client.ShowInvitation(lobby);
    }

    public void Join(ulong invitedTo)
    {
        if (HasPeer) return;
        Log.Info("Steam: приглашение принято — входим в лобби");
        client.JoinLobby(invitedTo, response => OnEntered(invitedTo, response));
    }

    void OnEntered(ulong entered, int? response)
    {
        if (response != ENTERED)
        {
            Log.Warn("Steam: в лобби не пустили — " + (response?.ToString() ?? "нет ответа"));
            return;
        }
        // Of two invitations, the first that lets the player in counts.
        if (closed || HasPeer)
        {
            client.LeaveLobby(entered);
            return;
        }
        lobby = entered;
        ulong owner = client.OwnerOf(lobby);
        if (owner == client.Self)
        {
            Log.Warn("Steam: лобби своё — стучаться не к кому");
            return;
        }
        peer = owner;
        Log.Info("Steam: хозяин — " + client.NameOf(owner));
    }

    void OnRequest(ulong player)
    {
        bool welcome =
            HasPeer ? player == peer : host && (lobby != 0 && client.InLobby(lobby, player) || client.IsFriend(player));
        if (welcome) client.Accept(player);
        else Log.Warn("Steam: стучится чужой — не пускаем");
    }

    static void OnFailed(int reason) => Log.Warn("Steam: связь с собеседником оборвалась — " + reason);

    public void Send(byte[] bytes, int length)
    {
        if (length is < 1 or > MAX || !HasPeer) return;
        var result = client.Send(peer, bytes.AsSpan(0, length), SEND, CHANNEL);
        if (result != SteamClient.Result.OK && result != lastError) Log.Warn("Steam: посылка не ушла — " + result);
        lastError = result;
    }

    public bool Receive(out byte[] bytes, out int length)
    {
        // What the client has to say may end this very link: an invitation from somebody else.
        SteamCore.Pump();
        if (given != null) spare.Push(given);
        (given, bytes, length) = (null, null, 0);
        if (closed) return false;
        if (waiting.Count == 0) Fetch();
        while (waiting.TryDequeue(out var packet))
        {
            if (host && !HasPeer && Lockstep.IsHello(packet.Data.AsSpan(0, packet.Len))) peer = packet.From;
            if (HasPeer && packet.From == peer)
            {
                (given, bytes, length) = (packet.Data, packet.Data, packet.Len);
                return true;
            }
            spare.Push(packet.Data);
        }
        return false;
    }

    void Fetch()
    {
        int count = client.Receive(CHANNEL, inbox);
        for (int i = 0; i < count; i++)
        {
            byte[] data = spare.TryPop(out byte[] used) ? used : new byte[MAX];
            var (length, from) = client.Take(inbox[i], data);
            waiting.Enqueue(new(data, length, from));
        }
    }

    public void ForgetPeer()
    {
        if (HasPeer) client.Close(peer);
        peer = 0;
    }

    public void Dispose()
    {
        if (SteamCore.Ready)
        {
            ForgetPeer();
            if (lobby != 0) client.LeaveLobby(lobby);
        }
        (lobby, closed) = (0, true);
        client.Requested -= OnRequest;
        client.Failed -= OnFailed;
    }
}
