namespace Fernreach.Client.Util.Timers;

/// <summary>Called in every fixed step with the real time that has passed.</summary>
public delegate void TimeCallback(float deltatime);

public delegate void TimerCallBack();

public delegate void TimerCallBack1(object? arg);
