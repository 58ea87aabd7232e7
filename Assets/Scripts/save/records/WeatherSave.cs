namespace Tarnwel;

/// <summary>The weather. Strengths are from 0 to 1.</summary>
[Serializable]
public sealed class WeatherSave
{
    /// <summary>Most seconds that a stage may have left. With more, a damaged file would never let the sky clear up.</summary>
    const double LONGEST = 5000;

    /// <summary>
    /// Numbers of a <see cref="Weather.Phase"/>, a <see cref="Weather.RainKind"/> and a <see cref="Weather.Stage"/>.
    /// </summary>
    public int now, kind, stage;

    /// <summary>Seconds left of the stage; −1 for one without end.</summary>
    [Within(-1, LONGEST)] public float stageT = -1;

    /// <summary>
    /// planned, plannedKind: the sol's weather and what falls in it, as in "now" and "kind". drawnDay: the last sol that drew its
    /// weather or had to go without. hurricaneFrom: the sol from which the next hurricane is counted.
    /// </summary>
    public int planned, plannedKind, drawnDay, hurricaneFrom;

    /// <summary>
    /// Random factor on the interval until the next hurricane; strengths of clouds, rain, storm and dust; and the wind, from −1
    /// to 1, positive to the right.
    /// </summary>
    public float hurricaneLot, cloud, rain, storm, dust, wind;

    /// <summary>How far a lull has stilled the wind, from 0 to 1, and seconds left of the lull.</summary>
    public float calm, calmLeft;

    /// <summary>Seconds until the next lull; −1 before that is drawn.</summary>
    public float calmWait = -1;

    /// <summary>
    /// How wet the ground is, how sharply rain sets in, how red the dust is; and strengths of snow, blizzard and diamond dust.
    /// </summary>
    public float wet, rush, dustBlood, snow, blizzard, diamond;

    /// <summary>Seconds until the next bolt of lightning; they pass faster in a stronger storm.</summary>
    public float boltT = 1;

    /// <summary>Whether this sol may have diamond dust.</summary>
    public bool diamondDay;

    /// <summary>How much rime lies on things, and the side on which it grows, from −1 (left) to 1 (right).</summary>
    public float rime;
    public float rimeSide = -1;
}
