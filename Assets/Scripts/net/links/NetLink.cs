using System.Net;
using System.Net.Sockets;

namespace Tarnwel;

/// <summary>Plain UDP between a host that listens on a port and a guest who knows the host's address.</summary>
public sealed class NetLink : INetLink
{
    /// <summary>Bytes of the longest datagram.</summary>
    const int MAX = 4096;

    /// <summary>Maximum number of datagrams of strangers that one call skips.</summary>
    const int SKIP_MAX = 256;

    readonly Socket sock = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { Blocking = false };
    readonly byte[] buf = new byte[MAX];

    /// <summary>peer: the other side; null on a host until a guest greets. sender: whoever sent the last datagram.</summary>
    SocketAddress peer, sender = new(AddressFamily.InterNetwork);

    /// <summary>Result of the last sending, so that a lasting fault is logged once.</summary>
    SocketError lastError;

    NetLink(int port, SocketAddress peer)
    {
        this.peer = peer;
        try
        {
            sock.Bind(new IPEndPoint(IPAddress.Any, port));
        }
        catch
        {
            sock.Dispose();
            throw;
        }
    }

    /// <summary>Listens on a port. Throws when the port is taken or isn't valid.</summary>
    public static NetLink Host(int port) => new(port, peer: null);

    /// <summary>Makes a link to a host. Throws when the name has no IPv4 address.</summary>
    public static NetLink Join(string address, int port)
    {
        var all = IPAddress.TryParse(address, out var number) ? [number] : Dns.GetHostAddresses(address);
        var host = Array.Find(all, static a => a.AddressFamily == AddressFamily.InterNetwork)
            ?? throw new SocketException((int)SocketError.HostNotFound);
        return new(port: 0, new IPEndPoint(host, port).Serialize());
    }

    public bool HasPeer => peer != null;

    public void Send(byte[] bytes, int length)
    {
        if (peer == null) return;
        try
        {
            sock.SendTo(bytes.AsSpan(0, length), SocketFlags.None, peer);
            lastError = SocketError.Success;
        }
        catch (SocketException error)
        {
            var code = error.SocketErrorCode;
            if (code != lastError && code is not (SocketError.ConnectionReset or SocketError.WouldBlock))
                Log.Warn("Сеть: посылка не ушла — " + code);
            lastError = code;
        }
    }

    /// <summary>
    /// Returns the next datagram of the peer, or false when none waits. Without a peer, whoever sends a greeting becomes it.
    /// </summary>
    public bool Receive(out byte[] bytes, out int length)
    {
        bytes = buf;
        // Poll rather than Available: an empty datagram has no bytes to count, and would hide all that come after it.
        for (int n = 0; n < SKIP_MAX && sock.Poll(0, SelectMode.SelectRead); n++)
        {
            length = Take();
            if (peer == null && Lockstep.IsHello(buf.AsSpan(0, length)))
            {
                (peer, sender) = (sender, new(AddressFamily.InterNetwork));
                return true;
            }
            if (length > 0 && sender.Equals(peer)) return true;
        }
        length = 0;
        return false;
    }

    /// <summary>
    /// Receives a datagram; returns its length. Some systems report here that an earlier datagram found nobody; that counts as an
    /// empty one.
    /// </summary>
    int Take()
    {
        try
        {
            return sock.ReceiveFrom(buf, SocketFlags.None, sender);
        }
        catch (SocketException)
        {
            return 0;
        }
    }

    public void ForgetPeer() => peer = null;
    public void Dispose() => sock.Dispose();
}
