using InputTick = Tarnwel.GameInput.InputTick;

namespace Tarnwel;

// The input of both players, by tick. Every frame sends all that the other side hasn't confirmed, so a lost message does no harm.
// The bare numbers are places in a message, in bytes.
public static partial class Lockstep
{
    /// <summary>Ticks that are kept of each player, and the most that one message holds.</summary>
    const int RING = 1024, SEND_MAX = 48;

    /// <summary>Bytes before the first tick of a message, and of each tick.</summary>
    const int INPUT_HEAD = 15, TICK_BYTES = 6;

    /// <summary>The input of each player; a tick has the slot "tick % RING".</summary>
    [Lasting(Because.LINK)] static readonly InputTick[,] frames = new InputTick[Seat.MAX, RING];

    /// <summary>For each player and slot, the tick to which that input belongs; −1 for none.</summary>
    [Lasting(Because.LINK)] static readonly int[,] at = new int[Seat.MAX, RING];

    /// <summary>Our newest tick.</summary>
    [Lasting(Because.LINK)] static int newest;

    /// <summary>The tick up to which the other side has confirmed all of ours.</summary>
    [Lasting(Because.LINK)] static int peerAck;

    /// <summary>The tick up to which we have all of the other side's.</summary>
    [Lasting(Because.LINK)] static int recvContig;

    /// <summary>Whether the other side has sent input in this world. Its late READY messages then need no reply.</summary>
    [Lasting(Because.LINK)] static bool peerSteps;

    /// <summary>The last message of a world that has ended in a flight. The other side may need it to get there, too.</summary>
    [Lasting(Because.LINK)] static byte[] lastInputs;

    static bool Holds(int seat, int tick) => at[seat, tick % RING] == tick;
    static InputTick TickOf(int seat, int tick) => frames[seat, tick % RING];
    static void Put(int seat, int tick, InputTick input) => (frames[seat, tick % RING], at[seat, tick % RING]) = (input, tick);

    static void ForgetTicks()
    {
        for (int seat = 0; seat < Seat.MAX; seat++)
            for (int slot = 0; slot < RING; slot++) at[seat, slot] = -1;
        newest = peerAck = recvContig = 0;
        (carry, peerSteps, difficultyPut) = (default, false, -1);
        sampler = new(LocalSeat) { On = true, HasPointers = true };
        sampler.Solo();
        sampler.EatEnter();
        Array.Clear(mine);
        Array.Clear(theirs);
    }

    static void CountReceived()
    {
        while (Holds(RemoteSeat, recvContig + 1)) recvContig++;
    }

    static void SendInputs() => Send(WriteInputs());

    /// <summary>
    /// Writes a message and returns its length: kind, our seat, the world, the last tick that we have of the other side, the
    /// first of our own ticks that follow, their number, and these ticks.
    /// </summary>
    static int WriteInputs()
    {
        int count = Math.Clamp(newest - peerAck, 0, SEND_MAX);
        (outBuf[0], outBuf[1], outBuf[14]) = (INPUT, (byte)LocalSeat, (byte)count);
        PutInt(2, WorldId);
        PutInt(6, recvContig);
        PutInt(10, peerAck + 1);
        for (int k = 0; k < count; k++)
        {
            var t = TickOf(LocalSeat, peerAck + 1 + k);
            ReadOnlySpan<byte> bytes = [t.Held, t.Pressed, t.Firm, (byte)t.Axis, t.Boost ? (byte)1 : (byte)0, t.Setting];
            bytes.CopyTo(outBuf.AsSpan(INPUT_HEAD + k * TICK_BYTES));
        }
        return INPUT_HEAD + count * TICK_BYTES;
    }

    static void ReadInputs(ReadOnlySpan<byte> message)
    {
        int ack = GetInt(message, 6), first = GetInt(message, 10);
        // A message that confirms ticks which we never sent is from before the last flight, or damaged. The first DELAY ticks are
        // an exception: both sides take them as empty without sending them, and the other one may have begun before us.
        if (message[1] != RemoteSeat || ack > Math.Max(newest, DELAY)) return;
        (peerAck, peerSteps) = (Math.Max(peerAck, ack), true);
        int count = Math.Min(message[14], (message.Length - INPUT_HEAD) / TICK_BYTES);
        for (int k = 0; k < count; k++)
        {
            long tick = (long)first + k;
            if (tick <= recvContig || tick > recvContig + RING / 2) continue;
            var b = message.Slice(INPUT_HEAD + k * TICK_BYTES, TICK_BYTES);
            Put(RemoteSeat, (int)tick,
                new() { Held = b[0], Pressed = b[1], Firm = b[2], Axis = (sbyte)b[3], Boost = b[4] != 0, Setting = b[5] });
        }
        CountReceived();
    }
}
