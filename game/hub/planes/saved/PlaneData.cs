namespace Airport;

/// <summary>What a plane is doing. The numbers are kept in saved values.</summary>
public enum PlaneState
{
    /// <summary>Back from a flight, resting.</summary>
    Waiting,
    ReadyToFly, Flying, Landing, Refuling, TakeOff,
    /// <summary>Landed; the child can help.</summary>
    Repair,
    /// <summary>Its service game was won.</summary>
    Committed,
    StandsStrip, LoadingPass,
}

/// <summary>A plane that waits on the field while the child is somewhere else.</summary>
public sealed class PlaneData(int planeId, int runwayId, float leftRefulingTime, int planeState, long globalCurentTime)
{
    public int planeId = planeId, runwayId = runwayId;
    /// <summary>Seconds left of its task.</summary>
    public float leftRefulingTime = leftRefulingTime;
    public int planeState = planeState;
    /// <summary>When this was written, see <see cref="Now"/>.</summary>
    public long globalCurentTime = globalCurentTime;

    /// <summary>Whole seconds from the start of 1970 to what the clock on the wall shows.</summary>
    public static long Now => (Time.OnTheWall - new DateTime(1970, 1, 1)).Ticks / TimeSpan.TicksPerSecond;
}
