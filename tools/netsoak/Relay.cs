using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Tarnwel.NetSoak;

/// <summary>
/// A bad connection on this machine: the guest talks to it, and it passes things on to the host and back, or doesn't.
/// </summary>
public sealed class Relay : IDisposable
{
    /// <summary>Odds that a packet is lost, and that it comes twice.</summary>
    const double LOST = 0.1, DOUBLED = 0.02;

    /// <summary>Shortest and longest delay of a packet.</summary>
    const double FASTEST_MS = 20, SLOWEST_MS = 60;

    /// <summary>First port for hosts, and number of these ports. The system gives higher ones to whoever asks for any.</summary>
    const int FIRST_PORT = 10000, PORTS = 20000;

    readonly Socket socket = Open();
    readonly IPEndPoint host;
    readonly Random chance;
    readonly bool goodNet;
    readonly Thread thread;
    readonly Stopwatch clock = Stopwatch.StartNew();

    /// <summary>
    /// Packets on their way, by the millisecond at which they arrive. Each has a delay of its own, so they overtake each other.
    /// </summary>
    readonly PriorityQueue<(byte[] Bytes, EndPoint To), double> underWay = new();
    EndPoint guest;
    volatile bool closing;

    /// <param name="goodNet">True for a good connection: every packet is passed on once and without delay.</param>
    public Relay(int hostPort, int seed, bool goodNet)
    {
        (host, chance, this.goodNet) = (new(IPAddress.Loopback, hostPort), new(seed), goodNet);
        thread = new(Run) { IsBackground = true };
        thread.Start();
    }

    public int Port => PortOf(socket);

    /// <summary>
    /// A port that stays free until the host has started, which takes seconds: each process has its own, so that matches of
    /// several processes don't take them from each other.
    /// </summary>
    public static int FreePort()
    {
        int port = FIRST_PORT + Environment.ProcessId % PORTS;
        while (!IsFree(port)) port++;
        return port;
    }

    static bool IsFree(int port)
    {
        try
        {
            using var probe = Open(port);
            return true;
        }
        catch (SocketException error) when (error.SocketErrorCode == SocketError.AddressAlreadyInUse)
        {
            return false;
        }
    }

    static int PortOf(Socket bound) => ((IPEndPoint)bound.LocalEndPoint).Port;

    /// <summary>Opens a socket on this machine, at any free port if none is named.</summary>
    public static Socket Open(int port = 0)
    {
        var made = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        made.Bind(new IPEndPoint(IPAddress.Loopback, port));
        return made;
    }

    void Run()
    {
        byte[] buffer = new byte[4096];
        while (!closing)
        {
            if (socket.Poll(TimeSpan.FromMilliseconds(1), SelectMode.SelectRead)) Take(buffer);
            while (underWay.TryPeek(out var due, out double at) && at <= clock.Elapsed.TotalMilliseconds)
                socket.SendTo(underWay.Dequeue().Bytes, due.To);
        }
    }

    /// <summary>Receives a packet and lines it up for the other side: once, twice or not at all.</summary>
    void Take(byte[] buffer)
    {
        EndPoint from = new IPEndPoint(IPAddress.Any, 0);
        byte[] bytes = buffer[..socket.ReceiveFrom(buffer, ref from)];
        if (!from.Equals(host)) guest = from;
        var to = from.Equals(host) ? guest : host;
        int copies = goodNet ? 1 : chance.NextDouble() switch { < LOST => 0, < LOST + DOUBLED => 2, _ => 1 };
        for (int i = 0; i < copies; i++)
        {
            double delay = goodNet ? 0 : double.Lerp(FASTEST_MS, SLOWEST_MS, chance.NextDouble());
            underWay.Enqueue((bytes, to), clock.Elapsed.TotalMilliseconds + delay);
        }
    }

    public void Dispose()
    {
        closing = true;
        thread.Join();
        socket.Dispose();
    }
}
