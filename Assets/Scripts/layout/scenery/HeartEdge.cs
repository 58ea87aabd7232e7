namespace Tarnwel;

/// <summary>The right end of the megapolis: the heart of the great creature, beating.</summary>
public sealed class HeartEdge : Component
{
    /// <summary>Reach and View of the heart as an end of the map, in pixels: see <see cref="MapEdge.Kind"/>.</summary>
    public const float REACH = 108, VIEW = 600;

    /// <summary>Seconds that each picture of a beat lasts.</summary>
    const float FRAME = 0.1f;

    SpriteRenderer pulse;
    Sprite[] frames;

    /// <param name="line">Distance from the middle of the map to the heart's inner edge.</param>
    public static void Spawn(SceneObject stage, int side, float line)
    {
        if (Tex.Maybe("edge_heart_r") is not [var heart, ..] || Tex.Maybe("edge_heart_pulse_a_r") is not { } first
            || Tex.Maybe("edge_heart_pulse_b_r") is not { } second)
        {
            Log.Error("Главная тварь: нет листов edge_heart_r / edge_heart_pulse_a_r / edge_heart_pulse_b_r");
            return;
        }
        var middle = new Vector2(Maths.Round((heart.Bounds.W / 2 + line) * side), 0);
        var edge = new SceneObject("HeartEdge", stage) { LocalPosition = middle }.Add<HeartEdge>();
        edge.frames = [.. first, .. second];
        MapEdge.Put(edge.Object, heart, x: 0, Pallor.Big);
        edge.pulse = MapEdge.Put(edge.Object, edge.frames[0], x: 0, Pallor.Big);
    }

    protected override void OnFrame()
    {
        var shown = frames[(int)(Time.Now / FRAME) % frames.Length];
        if (pulse.Sprite != shown) pulse.Sprite = shown;
    }
}
