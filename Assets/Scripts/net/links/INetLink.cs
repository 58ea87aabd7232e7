namespace Tarnwel;

/// <summary>Carries datagrams to one other machine and back. It may lose, double and reorder them.</summary>
public interface INetLink : IDisposable
{
    /// <summary>It knows whom to send to.</summary>
    bool HasPeer { get; }

    /// <summary>Never waits and never throws; does nothing without a peer.</summary>
    void Send(byte[] bytes, int length);

    /// <summary>The next datagram of the peer, false when none waits. The bytes are good until the next call.</summary>
    bool Receive(out byte[] bytes, out int length);

    void ForgetPeer();
}
