namespace Tarnwel;

/// <summary>The weather. Its fields are explained in <see cref="Weather"/>, which has them under the same names.</summary>
[Serializable]
public sealed class WeatherSave
{
    public int now, kind, stage;
    public float stageT = -1;
    public int planned, plannedKind, drawnDay, hurricaneFrom;
    public float hurricaneLot, cloud, rain, storm, dust, wind;
    public float calm, calmLeft;
    public float calmWait = -1;
    public float wet, rush, dustBlood, snow, blizzard, diamond;
    public bool diamondDay;
    public float rime;
    public float rimeSide = -1;
}
