namespace Fernreach.Engine.Devices;

/// <summary>One thing that was typed: a text, or the press of a key, with the keys that were held then.</summary>
public readonly record struct Stroke(Key? Key, string Text, bool HasShift, bool HasControl, bool IsRepeat);
