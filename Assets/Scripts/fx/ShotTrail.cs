namespace Tarnwel;

/// <summary>The last places of a shot, which make up its trail. It is equally long at any number of frames per second.</summary>
/// <param name="length">Maximum number of places.</param>
public sealed class ShotTrail(int length)
{
    /// <summary>Places that are kept per second.</summary>
    const float RATE = 60;

    readonly Vector2[] places = new Vector2[length];

    /// <summary>Seconds of flight.</summary>
    float age;

    /// <summary>Number of places that were due by then, also of those that the trail has lost at its end.</summary>
    int due;

    /// <summary>Number of places that the trail has now.</summary>
    public int Count { get; private set; }

    /// <summary>A place of the trail: 0 is where the shot is now.</summary>
    public Vector2 this[int i] => places[i];

    public void Clear() => (age, due, Count) = (0, 0, 0);

    /// <summary>Lets the trail follow the shot for one frame. In a pause it stays as it is.</summary>
    public void Follow(Vector2 at, float dt)
    {
        if (dt <= 0 && Count > 0) return;
        var from = Count > 0 ? places[0] : at;
        int before = due;
        due = Maths.RoundInt(RATE * (age += dt));
        for (int i = before + 1; i <= due; i++) Add(Maths.Lerp(from, at, (float)(i - before) / (due - before)));
        if (Count == 0) Add(at);
        places[0] = at;
    }

    void Add(Vector2 at)
    {
        Array.Copy(places, 0, places, 1, length - 1);
        (places[0], Count) = (at, Math.Min(Count + 1, length));
    }
}
