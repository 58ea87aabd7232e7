namespace Tarnwel;

/// <summary>A link that carries datagrams to one other machine and back. It may lose, double and reorder them.</summary>
public interface INetLink : IDisposable
{
    /// <summary>Whether the link knows to whom to send.</summary>
    bool HasPeer { get; }

    /// <summary>Sends a datagram. Never waits and never throws; does nothing without a peer.</summary>
    void Send(byte[] bytes, int length);

    /// <summary>
    /// Returns the next datagram of the peer, or false when none waits. The bytes are good until the next call. A host
    /// without a peer takes whoever sends a greeting (Lockstep.IsHello).
    /// </summary>
    bool Receive(out byte[] bytes, out int length);

    /// <summary>Frees the peer's place for another machine.</summary>
    void ForgetPeer();
}
