namespace Fernreach.Dev.Gallery;

/// <summary>What came of an entry.</summary>
/// <param name="Problems">What is wrong with its texts.</param>
/// <param name="Windows">Those that have been seen on the way to the picture.</param>
/// <param name="Fault">Why there is no picture; empty if there is one.</param>
public sealed record GalleryPicture(string Entry, string[] Problems, string[] Windows, string Fault = "");
