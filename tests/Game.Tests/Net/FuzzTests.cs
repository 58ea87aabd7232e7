using Tarnwel;
using static Game.Tests.Net.Wire;
using static Tarnwel.Lockstep;

namespace Game.Tests.Net;

public class FuzzTests
{
    /// <summary>Datagrams: in all, between two looks at the socket, and between two frames.</summary>
    const int DATAGRAMS = 100_000, AT_ONCE = 40, FRAME_EVERY = 2000;

    /// <summary>Numbers that programs often get wrong. The last one, read as a float, is NaN.</summary>
    static readonly int[] EDGES = [0, 1, -1, 60, 255, 1024, 65535, 100_000, int.MaxValue, int.MinValue, 0x7FC00000];

    static int FreeWorkers()
    {
        ThreadPool.GetAvailableThreads(out int workers, out _);
        return workers;
    }

    [Theory]
    [InlineData(true, Phase.Solo)]
    [InlineData(true, Phase.Sending)]
    [InlineData(true, Phase.Ready)]
    [InlineData(true, Phase.Running)]
    [InlineData(false, Phase.Knock)]
    [InlineData(false, Phase.Ready)]
    [InlineData(false, Phase.Running)]
    public void NoDatagramCrashesHangsOrSwellsTheGame(bool hosts, Phase phase)
    {
        int idle = FreeWorkers();
        using var wire = new Wire(hosts, phase);
        // The game has then hashed its world twice, so it knows some of the ticks that X, D and T name.
        if (Running) wire.Play(ticks: 130);
        var chance = new Random((int)phase);
        // What the boot has left to the background must not count as growth.
        SpinWait.SpinUntil(() => ThreadPool.PendingWorkItemCount == 0 && FreeWorkers() >= idle, TimeSpan.FromSeconds(20));
        long before = GC.GetTotalMemory(true);
        for (int sent = 1; sent <= DATAGRAMS; sent++)
        {
            byte[] datagram;
            do datagram = Mutant(chance);
            while (RightlyEnds(datagram, hosts));
            wire.Send(datagram);
            if (sent % AT_ONCE == 0) Poll();
            if (sent % FRAME_EVERY != 0) continue;
            // A frame passes: the game ignores the letter '?', and only hears that somebody is there. Then all answers are dropped,
            // whatever their letter: they would count as growth.
            wire.Say('?');
            wire.Take('O');
        }
        Assert.Equal(phase, Stage);
        Assert.InRange(GC.GetTotalMemory(true) - before, long.MinValue, 4 << 20);

        // Then also those that move the game on or end it, while time passes: it must play or give up, but not wait for ever.
        for (int sent = 0; sent < 200 && On && !App.Ending; sent++, wire.Now += 0.1) wire.Say(Mutant(chance));
        for (int seconds = 0; seconds < 1000 && On && Stage != Phase.Solo && !App.Ending; seconds++, wire.Now++) wire.Say('?');
        Assert.True(!On || Stage == Phase.Solo || App.Ending);
        Assert.All(wire.Party.TakeErrors(), static error => Assert.StartsWith("Сеть: ", error));
    }

    /// <summary>Whether a datagram is what a real peer says to end this phase.</summary>
    static bool RightlyEnds(byte[] m, bool hosts)
    {
        int id = m.Length < 5 ? -1 : BitConverter.ToInt32(m, 1);
        return m.Length > 0 && ((char)m[0], Stage) switch
        {
            ('Q', _) => id == Epoch || id == Epoch + 1,
            ('H', Phase.Solo) or ('V', Phase.Knock) => IsHello([(byte)'H', .. m[1..]]),
            ('K' or 'R', Phase.Sending) => id == Epoch + 1,
            ('R', Phase.Ready) => id == Epoch,
            // A party in so few pieces would soon be there.
            ('B', Phase.Knock) => m.Length > 9 && BitConverter.ToInt32(m, 5) is > 0 and < 10,
            ('B', _) => !hosts && id > Epoch,
            _ => false,
        };
    }

    /// <summary>
    /// Noise, or a valid message with some bytes or numbers changed, cut or lengthened. <see cref="Wire"/> tells its letter. The
    /// party (B) has 3000 pieces of 1100 bytes, of which the guest has up to 19 (K); input (I) is that of 48 ticks, D says that it
    /// has the hashes of 94 sections, and T is the first half of a section's text.
    /// </summary>
    static byte[] Mutant(Random chance)
    {
        byte[] Noise(int most)
        {
            byte[] noise = new byte[chance.Next(most + 1)];
            chance.NextBytes(noise);
            return noise;
        }

        int tick = Dice.Tick + chance.Next(-130, 20), hashTick = HASH_EVERY * chance.Next(1, chance.Next(2) == 0 ? 4 : 1_000_000);
        byte[] m = chance.Next(13) switch
        {
            0 => Bytes('H', App.Version),
            1 => Bytes('V', App.Version),
            2 => Bytes('B', Epoch + 1, 3000, chance.Next(3000), (ushort)1100, new byte[1100]),
            3 => Bytes('K', Epoch + 1, chance.Next(20), (byte)0),
            4 => Bytes('R', Epoch, SEED, -1f),
            5 => Bytes('I', (byte)RemoteSeat, Epoch, tick, tick, (byte)48, Noise(most: 288)),
            6 => Bytes('X', Epoch, hashTick, chance.Next()),
            7 => Bytes('P', Epoch, 1f, (byte)1),
            8 => Bytes('O', Epoch, 1f),
            9 => Bytes('Q', Epoch),
            10 => Bytes('D', Epoch, hashTick, (ushort)94, Noise(most: 600)),
            11 => Bytes('T', Epoch, hashTick, (byte)6, (ushort)chance.Next(65536), (byte)0, (byte)2, (ushort)1200,
                (byte)0, new byte[1200]),
            _ => Noise(most: 1400),
        };
        for (int changes = chance.Next(4); changes > 0 && m.Length > 0; changes--)
        {
            // The numbers that the game goes by stand in these first bytes.
            int at = chance.Next(Math.Min(m.Length, 18));
            if (chance.Next(2) == 0 || at + 4 > m.Length) m[at] = (byte)chance.Next(256);
            else BitConverter.TryWriteBytes(m.AsSpan(at), EDGES[chance.Next(EDGES.Length)]);
        }
        return chance.Next(8) switch { 0 => m[..chance.Next(m.Length + 1)], 1 => [.. m, .. Noise(most: 3000)], _ => m };
    }
}
