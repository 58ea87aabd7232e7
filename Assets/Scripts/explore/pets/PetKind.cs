namespace Tarnwel;

/// <summary>A kind of pet that a player can own.</summary>
/// <param name="sheet">What the names of its sheets and sounds begin with.</param>
public sealed class PetKind(string key, string sheet, float shift, Vector2 hookL, Vector2 hookR,
    Func<World, float, int, Pet> spawn)
{
    public static readonly PetKind[] All =
    [
        new("miner",  "pet_miner",  PetMiner.BODY_SHIFT,     new(-7, 9),  new(5, 9),  PetMiner.Spawn),
        new("flame",  "pet_flame",  PetFlame.BODY_SHIFT,     new(-8, 14), new(7, 14), PetFlame.Spawn),
        new("aurora", "pet_aurora", PetAuroraData.BodyShift, new(-7, 25), new(7, 25), PetAurora.Spawn),
        new("doctor", "pet_doctor", PetDoctorData.BodyShift, new(-1, 24), new(8, 23), PetDoctor.Spawn),
    ];

    public string Key => key;
    public string Name => PetHall.Name(key);

    /// <summary>Pixels by which the pet's picture is moved to the right while it is stuck in a trap or hangs on ropes.</summary>
    public float Shift => shift;

    /// <summary>
    /// Places where the left and the right rope take hold, in pixels: x from the pet's own place, without Shift, and y from the
    /// foot of its pictures.
    /// </summary>
    public Vector2 HookL => hookL;
    public Vector2 HookR => hookR;

    /// <summary>Pixels from the foot of the pet's pictures up to its soles.</summary>
    public float Sole => Frames("idle") is [var rest, ..] ? Math.Max(0, Tex.InkOf(rest).Y - rest.PivotPixels.Y) : 0;

    public static PetKind Of(string key)
    {
        foreach (var kind in All)
            if (kind.Key == key) return kind;
        return null;
    }

    /// <summary>Makes a pet at x for a player.</summary>
    public Pet Spawn(World w, float x, int seat) => spawn(w, x, seat);

    public Sprite[] Frames(string strip) => Tex.Frames(sheet + "_" + strip);
    public string Sound(string what) => sheet + "_" + what;
}
