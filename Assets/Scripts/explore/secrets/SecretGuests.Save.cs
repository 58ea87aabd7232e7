namespace Tarnwel;

// Who was saved inside a room wakes inside it: the street at that place may be full of creatures.
public sealed partial class SecretGuests
{
    /// <summary>
    /// Pixels by which a body may stand beyond a room's bounds: these are rough, the true walls come from its picture.
    /// </summary>
    const float BEYOND = 64;

    /// <summary>For each seat the key of the room that has still to take its hero back; null or empty for none.</summary>
    [Party] static readonly string[] due = new string[Seat.MAX];

    /// <summary>Names the room in saved parties and in the file of SecretStops.</summary>
    public string Key { get; init; }

    /// <summary>Whether a room has still to take a seat's hero back, after a load or a test stand.</summary>
    public static bool Resuming(int seat) => !string.IsNullOrEmpty(due[seat]);

    /// <summary>Returns for each seat the key of its room, or an empty text for the street.</summary>
    public static List<string> Capture() => [Where(seat: 0)?.Key ?? due[0] ?? "", Where(seat: 1)?.Key ?? due[1] ?? ""];

    /// <summary>Tells the rooms which heroes they have to take back.</summary>
    /// <param name="rooms">What <see cref="Capture"/> returned.</param>
    public static void Resume(List<string> rooms)
    {
        for (int seat = 0; seat < Math.Min(rooms.Count, Seat.MAX); seat++) due[seat] = rooms[seat];
    }

    /// <summary>
    /// Puts a hero out of his room while a test stand is open, which may need him. The room takes him back afterwards, as after a
    /// load.
    /// </summary>
    public static void Lend(int seat)
    {
        if (Where(seat) is not { } room) return;
        due[seat] = room.Key;
        PutOut(seat);
    }

    /// <summary>Called when a player begins somewhere else than he was saved, so that no room takes him back.</summary>
    public static void Forget(int seat) => due[seat] = null;

    /// <summary>
    /// Puts a hero who was saved in this room back into it, unless he stands too far away. An absent second player is still
    /// expected: he may join later.
    /// </summary>
    void TakeBack(int seat, PlayerBody p)
    {
        if (Key == null || due[seat] != Key || !p.Lives()) return;
        due[seat] = null;
        if (p.X <= Lo - BEYOND || p.X >= Hi + BEYOND) return;
        (Inside[seat], Enter[seat]) = (true, 1);
        PetHall.ComeInto(this, seat);
    }
}
