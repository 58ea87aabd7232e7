using System.Globalization;

namespace Tarnwel;

public partial class Protagonist
{
    /// <summary>Seconds between two lines in the log.</summary>
    const float LOG_PERIOD = 5;

    /// <summary>Seconds until the next line in the log.</summary>
    float simT;

    void LogBoost(float dt)
    {
        if (!boostSimLog) return;    // set by the launch key --sim
        simT -= dt;
        if (simT > 0) return;
        simT = LOG_PERIOD;
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"boost left={BoostLeft:0.00} locked={BoostLocked} on={Boosting} speed={Math.Abs(Vx):0} " +
            $"cruise={CruiseSpeed:0} top={TopSpeed:0}"));
    }
}
