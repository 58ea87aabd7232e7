using System.Net;
using System.Net.Sockets;
using System.Text;
using Tarnwel;
using Tarnwel.NetSoak;
using static Tarnwel.Lockstep;

namespace Game.Tests.Net;

/// <summary>
/// A game on a real socket, and the test as its other side, byte by byte. Real time passes only when the test says so.
/// Each message begins with a letter for its kind: H greets, V refuses another version, B is a piece of the party and K confirms
/// it, R says that the sender's world is built and by which seed, I is input, X the hash of a world, D hashes of its sections and
/// T the text of one, P asks for a sign of life, O gives it, and Q says goodbye. Most of them then give the number of the world
/// that they are about, which is Epoch as long as no flight has led to another world.
/// </summary>
sealed class Wire : IDisposable
{
    public const int SEED = 5;

    public readonly Party Party;
    public readonly Keyboard Keyboard = Devices.AddVirtualKeyboard("Keyboard");

    /// <summary>Seconds on the clock by which the game's connection times its messages.</summary>
    public double Now = 1;

    readonly Socket socket = Relay.Open();
    readonly List<byte[]> heard = [];
    readonly Drawn.WindowParty window;
    EndPoint game;

    /// <param name="hosts">whether the game is the host, and the test its guest</param>
    /// <param name="until">the phase that the connection is brought to; by default it stays in its first one</param>
    /// <param name="keys">further launch keys</param>
    public Wire(bool hosts, Phase until = default, params string[] keys) : this(hosts, until, inWindow: false, keys) { }

    /// <param name="inWindow">whether the game has a real window, as for the photo that covers a flight</param>
    public Wire(bool hosts, Phase until, bool inWindow, params string[] keys)
    {
        Clock = () => Now;
        int port = hosts ? Relay.FreePort() : ((IPEndPoint)socket.LocalEndPoint!).Port;
        game = new IPEndPoint(IPAddress.Loopback, port);
        keys = [$"--seed={SEED}", hosts ? $"--net-host={port}" : $"--net-join=localhost:{port}", .. keys];
        if (inWindow) window = new(keys);
        Party = window?.Party ?? new(keys);
        do Party.Frames();
        while (hosts && !World.I.Opened);
        Listen();
        while (until != default && Stage != until)
            if (Stage == Phase.Reloading) Frame();
            else GoOn();
    }

    public IPEndPoint Game => (IPEndPoint)game;

    /// <summary>
    /// Sends the message that takes the game to its next phase: a greeting, the news that the whole party has come (K ends in 1),
    /// the party, or that the test's world is built and follows no flight (R ends in −1).
    /// </summary>
    public void GoOn()
    {
        var from = Stage;
        if (from == Phase.Solo) Say('H', App.Version);
        else if (from == Phase.Sending) Say('K', Epoch + 1, 0, (byte)1);
        else if (from == Phase.Knock) SendParty(OwnParty.Pack(), Epoch + 1);
        else Say('R', Epoch, SEED, -1f);
        Assert.NotEqual(from, Stage);
    }

    public static SharedParty OwnParty => new(Cheats: 0, GameConfig.StoreJson(), World.I.NetSave());

    /// <summary>Sends a party in chunks, the last chunk first and each twice.</summary>
    public void SendParty(byte[] packed, int id)
    {
        byte[][] chunks = [.. packed.Chunk(1100)];
        for (int i = chunks.Length - 1; i >= 0; i--)
        {
            byte[] message = Bytes('B', id, chunks.Length, i, (ushort)chunks[i].Length, chunks[i]);
            Send(message);
            Send(message);
            Poll();
        }
        Party.Frames();
    }

    /// <summary>
    /// Plays ticks, the first of them with this input of the test's seat. Each message confirms the game's own ticks up to the
    /// last but one, and holds a single tick.
    /// </summary>
    public void Play(int ticks, GameInput.InputTick first = default)
    {
        for (int i = 0; i < ticks; i++, first = default)
        {
            int tick = Dice.Tick + 1 + DELAY;
            Say('I', (byte)RemoteSeat, Epoch, tick - 2, tick, (byte)1,
                new[] { first.Held, first.Pressed, first.Firm, (byte)first.Axis, Convert.ToByte(first.Boost), first.Setting });
        }
    }

    /// <summary>Sends a message, and lets the game play a frame.</summary>
    public void Say(params object[] fields)
    {
        Send(Bytes(fields));
        Frame();
        Listen();
    }

    /// <summary>Lets the game play a frame. The network installs steps of its own for it, which would draw a window.</summary>
    public void Frame()
    {
        window?.TakeOverDrawing();
        Party.Frames();
    }

    public void Send(byte[] datagram) => socket.SendTo(datagram, game);

    public static byte[] Bytes(params object[] fields) =>
    [
        .. fields.SelectMany(static field => field switch
        {
            char letter => [(byte)letter],
            byte one => [one],
            ushort two => BitConverter.GetBytes(two),
            int four => BitConverter.GetBytes(four),
            float number => BitConverter.GetBytes(number),
            string text => Encoding.UTF8.GetBytes(text),
            _ => (byte[])field,
        }),
    ];

    /// <summary>Returns the game's messages of one kind since the last call, and throws away those of all other kinds.</summary>
    public List<byte[]> Take(char letter)
    {
        Listen();
        var found = heard.FindAll(m => m[0] == letter);
        heard.Clear();
        return found;
    }

    /// <summary>Returns the last tick that a message of input holds, with its commands and its Wish only.</summary>
    public static GameInput.InputTick LastTick(byte[] input) =>
        new() { Held = input[^6], Pressed = input[^5], Firm = input[^4] };

    void Listen()
    {
        byte[] buffer = new byte[2000];
        while (socket.Poll(0, SelectMode.SelectRead)) heard.Add(buffer[..socket.ReceiveFrom(buffer, ref game)]);
    }

    public void Dispose()
    {
        Party.Dispose();
        socket.Dispose();
    }
}
