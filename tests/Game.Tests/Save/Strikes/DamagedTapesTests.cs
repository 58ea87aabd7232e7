using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>
/// A recording of a player's input is damaged and then played. The game plays what is whole, and says what isn't.
/// </summary>
public class DamagedTapesTests
{
    /// <summary>Number of tapes that a usual run damages.</summary>
    const int USUAL = 6;

    /// <summary>Length of the recording, and how many keys are down at a time.</summary>
    const int SECONDS = 12, KEYS_HELD = 2;

    static readonly Key[] KEYS = [Key.A, Key.D, Key.W, Key.S, Key.Space, Key.LeftShift, Key.Left, Key.Right, Key.Up];

    static byte[] recorded;

    static string Tape => Path.Combine(Folders.Persistent, "run.tape");

    public static TheoryData<int> Cases => [.. Enumerable.Range(1, Times.Of("STRIKES", USUAL))];

    static Party Play(string key) => new("--seed=5", "--coop", "--night", key + Tape);

    /// <summary>Two at one keyboard press whatever comes to hand.</summary>
    static byte[] Record()
    {
        Directory.CreateDirectory(Folders.Persistent);
        var whim = new Random(5);
        using (var party = Play("--record="))
        {
            var keyboard = Devices.AddVirtualKeyboard("Keyboard");
            for (int i = 0; i < 4 * SECONDS; i++)
            {
                keyboard.SetState(whim.GetItems(KEYS, KEYS_HELD));
                party.Seconds(0.25f);
            }
            Devices.Remove(keyboard);
        }
        return File.ReadAllBytes(Tape);
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void TheGamePlaysWhatIsWholeAndSaysWhatIsNot(int seed)
    {
        recorded ??= Record();
        Directory.CreateDirectory(Folders.Persistent);
        File.WriteAllBytes(Tape, recorded);
        var damage = Damage.StrikeLines(Tape, new(seed));
        byte[] struck = damage.Name is "a folder" or "unreadable" ? null : File.ReadAllBytes(Tape);

        using var party = Play("--replay=");
        party.Seconds(SECONDS);
        var errors = party.TakeErrors();
        Assert.All(errors, error => Assert.Contains("run.tape", error));
        Assert.Equal(SECONDS * 60, Dice.Tick);
        bool told = errors.Count > 0 ||
            party.Said.Exists(line => line.Contains("строк не понять") || line.Contains("запись оборвана"));
        Assert.True(told || !damage.Destroys, "Nothing was said of a tape: " + damage.Name);
        if (struck != null) Assert.Equal(struck, File.ReadAllBytes(Tape));
    }
}
